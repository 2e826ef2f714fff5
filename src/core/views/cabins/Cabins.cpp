/*
 * Puts the crews into the cabins and drives the figures that walk. CabinUpdate stops such a figure
 * at a wall, OnWalkToEnd starts its rest, and TurnAround, called back when the rest ends, flips it
 * and sends it off again. A second clock breaks the walk for OnStop_. Role must exist before clip
 * lengths are asked for, so StartWalk_ comes before StopEvery_.
 */
#include "core/views/cabins/Cabins.h"

#include "core/tLog.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"

static std::string CabinRes(const char* name) {
  return std::string(CabinBase::ResPath) + name;
}
static const MadeFrom<CapCabin> madeCapCabin{CabinRes("CapCabin"), {CapCabin::AnimName}};
static const MadeFrom<CannonCabin> madeCannonCabin{CabinRes("CannonCabin")};
static const MadeFrom<CargoCabin> madeCargoCabin{CabinRes("CargoCabin"), {CargoCabin::AnimName}};
static const MadeFrom<KitchenCabin> madeKitchenCabin{CabinRes("KitchenCabin"), {KitchenCabin::AnimName}};
static const MadeFrom<SailorCabin> madeSailorCabin{CabinRes("SailorCabin"), {SailorCabin::AnimSailorCarbin}};
static const MadeFrom<EngineCabin> madeEngineA{CabinRes("EngCabinA"), {"EngineRoomA1", "EngineRoomA2"}},
    madeEngineB{CabinRes("EngCabinB"), {"EngineRoomB1", "EngineRoomB2"}},
    madeEngineC{CabinRes("EngCabinC"), {"EngineRoomC"}};

// --- To and fro

void WalkingCabin::StartWalk_(const CabinCrew& crew) {
  AddRole_(crew, {0, OffsetY});
  Role->Walk();
}

void WalkingCabin::StopEvery_(float least, float most, float pause) {
  least_ = least, most_ = most, pause_ = pause;
  RoleLoopTimer = Random::Decor().Range(least, most);
}

void WalkingCabin::CabinUpdate() {
  if (!Role) return;
  float x = Role->GetLocalPos().x;
  // The flag keeps a resting figure, which still stands at the wall, from being stopped again at
  // each step. Testing the facing lets a figure that has just turned walk away from the wall.
  if (!isTurnAround && (Role->IsFaceLeft ? x <= -halfSize : x >= halfSize) && object()->Visible()) {
    isTurnAround = true;
    Role->IsWalking = false;
    OnWalkToEnd();
  }
  if (most_ > 0) CountToStop_();
  Role->RoleUpdate();
}

void WalkingCabin::CountToStop_() {
  Timer += Time::Step;
  if (Timer < RoleLoopTimer) return;
  Timer = 0;
  // The clock starts anew as the stop begins, so the pause is added: with a pause of 2 and 3 to 6
  // seconds of walking, the next stop is due in 5 to 8.
  RoleLoopTimer = pause_ + Random::Decor().Range(least_, most_);
  // A stop that falls due while the figure is hidden or in another clip, say resting at a wall, is
  // dropped and not put off.
  if (object()->Visible() && Role->Anim->StateName() == "Walk_Normal") OnStop_();
}

void WalkingCabin::TurnAround() {
  Role->Flip();
  Role->Walk();
  isTurnAround = false;
}

void CapCabin::Man_(const CabinCrew& crew) {
  StartWalk_(crew);
  StopEvery_(3, 6, SpecialIdleTime_());
  Anim->Play(AnimName);
}

void CannonCabin::Man_(const CabinCrew& crew) {
  StartWalk_(crew);
  StopEvery_(5, 10, SpecialIdleTime_());
}

void CannonCabin::OnStop_() {
  Role->IsWalking = false;
  Role->PlaySpecialAnim(TrainingAnim);
  // The same time that Man_ gave as the pause, so the 5 to 10 seconds count from the new walk.
  Role->DelayDo({Role.Get(), &CabinRole::Walk}, SpecialIdleTime_());
}

void CannonCabin::ShowCannon(const std::string& cannonId) {
  CannonSprite->object()->SetActive(!cannonId.empty());
  if (cannonId.empty()) return;
  tLog::Log(cannonId, "CannonID");
  CannonSprite->SetSprite(CannonPath + cannonId);
}

void CargoCabin::LeaveEmpty_() {
  Role = SailorRole::CreateMe({0, OffsetY}, State, object(), RoleLayer);
  Role->Walk();
  StopEvery_(6, 12, 0);
  Anim->Play(AnimName);
}

void KitchenCabin::Man_(const CabinCrew& crew) {
  if (crew.IsFat()) halfSize = fatHalfSize;
  StartWalk_(crew);
  Anim->Play(AnimName);
}

void KitchenCabin::OnWalkToEnd() {
  Random& chance = Random::Decor();
  bool cooks = !Role->IsFaceLeft;
  const char* clip = cooks ? KitchenAnim : chance.Range(0, 2) ? "Idle_Normal" : "Idle_Happy";
  int rounds = cooks ? chance.Range(6, 12) : 1;
  Role->PlaySpecialAnim(clip);
  // Six rounds of a 1.5 second clip keep the cook at the right end for 9 seconds.
  Role->DelayDo(Turn_(), Role->Anim->ClipLength(clip) * static_cast<float>(rounds));
}

// --- At their places

void SailorCabin::Man_(const CabinCrew& crew) {
  AddRole_(crew, {crew.IsFat() ? FatRoleOffsetX : OffsetX, OffsetY}, crew.quartersRaise);
  Role->PlaySpecialAnim(AnimSailor);
  Anim->Play(AnimSailorCarbin);
}

void TrainingCabin::Man_(const CabinCrew& crew) {
  AddRole_(crew, {OffsetX, OffsetY});
  Role->PlaySpecialAnim(RoleAnimTrain);
}

void EngineCabin::Man_(const CabinCrew& crew) {
  // For EngCabinA2 the model is A2: the figure plays EngineA, by the letter alone, and the room
  // EngineRoomA2.
  std::string model = Model_();
  bool pumps = model == "C";
  AddRole_(crew, pumps ? Vector2{0.215f, -0.345f} : Vector2{0.953f, -0.4f});
  if (pumps) Role->Flip();
  Role->PlaySpecialAnim("Engine" + model.substr(0, 1));
  Anim->Play("EngineRoom" + model);
}

void EngineCabin::LeaveEmpty_() {
  if (!Model_().starts_with('B')) return;
  object()->Find("body/NoSailor")->SetActive(true);
  for (const char* ape : {"body/gorilla_a", "body/gorilla_b"}) object()->Find(ape)->SetActive(false);
}
