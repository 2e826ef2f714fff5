#include "core/views/cabins/CabinBase.h"

#include "core/tLog.h"
#include "core/views/cabins/Cabins.h"

const Dic<std::string, std::string> CabinBase::CabinResPathDic{
    {"CannonCabin", "CannonCabin"}, {"CapCabin", "CapCabin"},         {"CargoCabin", "CargoCabin"},
    {"SailorCabin", "SailorCabin"}, {"KitchenCabin", "KitchenCabin"}, {"EngCabinA1", "EngCabinA"},
    {"EngCabinA2", "EngCabinA"},    {"EngCabinB1", "EngCabinB"},      {"EngCabinB2", "EngCabinB"},
    {"EngCabinC", "EngCabinC"},
};

static CabinBase* AddCabinKind(Object* room, const std::string& cabinId) {
  if (cabinId == "CapCabin") return room->Add<CapCabin>();
  if (cabinId == "CannonCabin") return room->Add<CannonCabin>();
  if (cabinId == "CargoCabin") return room->Add<CargoCabin>();
  if (cabinId == "SailorCabin") return room->Add<SailorCabin>();
  if (cabinId == "KitchenCabin") return room->Add<KitchenCabin>();
  return room->Add<EngineCabin>();
}

// It is furnished at the scene's origin, where world places are its own, and then carried to its spot.
CabinBase* CabinBase::CreateCabin(const std::string& cabinId, const CabinCrew& crew, Object* spot,
                                  SimpleCallback onClick) {
  const std::string* name = CabinResPathDic.Find(cabinId);
  if (!name) return tLog::LogError("没有实现这个shipbody物件" + cabinId), nullptr;
  CabinBase* cabin = AddCabinKind(StagioUtils::CreateObj(ResPath + *name), cabinId);
  cabin->CabinID = cabinId;
  cabin->OnClickCallback = std::move(onClick);
  cabin->btn_->object()->SetActive(false);
  cabin->btn_->SetClick({cabin, &CabinBase::OnClick});
  cabin->ShowCannon("");
  cabin->hasRole = crew.present;
  if (crew)
    cabin->Man_(crew);
  else
    cabin->LeaveEmpty_();
  cabin->object()->SetParent(spot, false);
  return cabin;
}

void CabinBase::OnClick() {
  if (name_) tLog::Log(std::string(name_) + " 被点击了！");
}

void CabinBase::AddRole_(const CabinCrew& crew, Vector2 offset, int raise) {
  Role = CabinRole::CreatMe(offset, crew, State, object(), RoleLayer);
  Role->Raise(raise);
}
