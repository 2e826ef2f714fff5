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

// The nameless crew dress for their work, and no two neighbours have the same hair.
static std::vector<std::string> WorkClothes(const std::string& cabinId, int place) {
  struct Look {
    std::string head, clothes, colour;
  };
  static const Dic<std::string, Look> looks{{"CapCabin", {"hat", "coat", "blue"}},
                                            {"CannonCabin", {"band", "shirt", "red"}},
                                            {"CargoCabin", {"cap", "shirt", "green"}},
                                            {"SailorCabin", {"curl", "shirt", "blue"}},
                                            {"KitchenCabin", {"bald", "apron", "white"}}};
  static const char* const hair[] = {"black", "brown", "red", "gray", "gold"};
  Look look = looks.Get(cabinId, {"beard", "apron", "brown"});
  std::vector<std::string> parts;
  for (auto& [part, child] : RoleBase::AvatartDic)
    parts.push_back(part == "head" ? look.head + "_head_" + hair[place % std::size(hair)]
                                   : look.clothes + "_" + part + "_" + look.colour);
  return parts;
}

CabinBase* CabinBase::CreateCabin(const std::string& cabinId, const CabinCrew& crew, Object* spot,
                                  SimpleCallback onClick) {
  tLog::Log(cabinId);
  const std::string* name = CabinResPathDic.Find(cabinId);
  if (!name) return tLog::LogError("没有实现这个shipbody物件" + cabinId), nullptr;
  CabinBase* cabin = AddCabinKind(StagioUtils::CreateObj(ResPath + *name), cabinId);
  cabin->Init(cabinId, crew, spot, std::move(onClick));
  return cabin;
}

// It is furnished at the scene's origin, where world places are its own, and then carried to its spot.
void CabinBase::Init(const std::string& cabinId, const CabinCrew& crew, Object* spot,
                     SimpleCallback onClick) {
  CabinID = cabinId;
  OnClickCallback = std::move(onClick);
  btn_->object()->SetActive(false);
  btn_->SetClick({this, &CabinBase::OnClick});
  ShowCannon("");
  hasRole = crew.present;
  if (crew)
    Man_(crew);
  else
    LeaveEmpty_();
  if (Role && Role->avatar.empty())
    RoleBase::Dress(Role->object(), WorkClothes(cabinId, spot ? spot->SiblingIndex() : 0));
  object()->SetParent(spot, false);
}

void CabinBase::OnClick() {
  if (name_) tLog::Log(std::string(name_) + " 被点击了！");
}

void CabinBase::AddRole_(const CabinCrew& crew, Vector2 offset, int raise) {
  Role = CabinRole::CreatMe(offset, crew, State, object(), RoleLayer);
  Role->Raise(raise);
}
