/*
 * Keeps the sailors and personal currencies in memory and moves them to and from JSON. Sailor
 * calls look up the record through Role_ and pass the work to that KeldRoleData, doing nothing
 * when the id is unknown. Wallets and policy books are plain numbers changed through the shared
 * Add and Use, while carrots, essences and fragments are pairs of an amount and a limit.
 */
#include "game/fleet/KeldPlayerRoleData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/state/SavedId.h"

namespace KeldSea {

static int StockLimit(const std::string& mat) {
  return KeldConfig::KXMatesCfg[mat].Int("maxcount");
}

// --- One sailor

KeldRoleData::KeldRoleData(const std::string& cid) : Cid(cid), FragNum(0, KeldConfig::MaxSailorFragCount) {}

void KeldRoleData::InitFromJson(const Json& data) {
  Cid = SavedId(data["cid"], KeldConfig::KXSailorCfg);
  FragNum = {data["num"].AsInt(), KeldConfig::MaxSailorFragCount};
  Own = data["own"].AsInt();
}

Json KeldRoleData::SaveToJson() {
  return Json::Object({{"cid", Cid}, {"num", FragNum.Cur}, {"own", Own}});
}

void KeldRoleData::Gain() {
  if (CheckOwn()) return tLog::LogError("已经拥有该海员，不可再次获取：" + Cid);
  // FragNum stays as it is, so gaining a sailor neither costs nor clears fragments here.
  Own = 1;
}

void KeldRoleData::Resolve() {
  if (!CheckOwn()) tLog::LogError("未拥有该海员，不可分解:" + Cid);
  Own = 0;
}

void KeldRoleData::UseEss(int n) {
  if (FragNum.Cur < n) return tLog::Log(Format("水手碎片不足：{0} -{1}", Cid, n), "", 3);
  FragNum.AddCur(-n);
}

// --- The collection

const Dic<std::string, std::string> KeldPlayerRoleData::EssSaveDic = {{"spriteB", KeldConfig::SpriteBId},
                                                                      {"spriteA", KeldConfig::SpriteAId},
                                                                      {"spriteS", KeldConfig::SpriteSId},
                                                                      {"spriteSS", KeldConfig::SpriteSSId}};

KeldPlayerRoleData::KeldPlayerRoleData(const Json& data) {
  KeldPlayerRoleData::InitFromJson(data);
  // Set only after loading: if InitFromJson throws, the object is never finished and its
  // destructor does not run, so me would be left pointing at it.
  me = this;
}

void KeldPlayerRoleData::InitFromJson(const Json& data) {
  // Tested before the first assignment, so a reload that fails here leaves the old record whole.
  if (!data["allrole"].IsArray()) throw ParseError("\"allrole\" is missing");  // all sailors would be gone
  CarrotCount = {data["carrot"].AsInt(), StockLimit(KeldConfig::CarrotId)};
  // Negative amounts become 0, but nothing is cut at the top, since a stock may lie above its
  // maximum after an addition.
  Wallet = std::max(0, data["wallet"].AsInt());
  PolicyBook = std::max(0, data["policy"].AsInt());
  EssMatsDic.Clear();
  // The save uses the short keys, the dictionary the essence ids. Every essence of EssSaveDic gets
  // an entry, which SaveToJson and the lookups by id rely on.
  for (auto& [key, essence] : EssSaveDic) EssMatsDic.Set(essence, {data[key].AsInt(), StockLimit(essence)});
  AllRolesDic.Clear();
  for (auto& item : data["allrole"].Items()) {
    auto role = std::make_shared<KeldRoleData>(item);
    AllRolesDic.Set(role->Cid, role);
  }
}

Json KeldPlayerRoleData::SaveToJson() {
  Json data = Json::Object({{"carrot", CarrotCount.Cur}, {"wallet", Wallet}, {"policy", PolicyBook}});
  for (auto& [key, essence] : EssSaveDic) data[key] = EssMatsDic.Get(essence).Cur;
  Json roles = Json::Array();
  for (auto& [id, role] : AllRolesDic) roles.Add(role->SaveToJson());
  data["allrole"] = std::move(roles);
  return data;
}

// nullptr for a sailor that the collection does not know: such a one has nothing.
KeldRoleData* KeldPlayerRoleData::Role_(const std::string& id, bool log) const {
  // With log false an unknown id passes silently, as in the ownership test; with log true it
  // leaves an error. Callers must test the pointer in both cases.
  auto* role = AllRolesDic.Find(id);
  if (!role && log) tLog::LogError("水手Id不正确：" + id);
  return role ? role->get() : nullptr;
}

bool KeldPlayerRoleData::CheckOwnSailor(const std::string& id) const {
  auto* role = Role_(id, false);
  return role && role->CheckOwn();
}

void KeldPlayerRoleData::GainSailor(const std::string& id) {
  if (auto* role = Role_(id, false)) role->Gain();
}

void KeldPlayerRoleData::ResolveSailor(const std::string& id) {
  if (auto* role = Role_(id, false)) role->Resolve();
}

void KeldPlayerRoleData::AddSailorMat(const std::string& id, int n) {
  if (auto* role = Role_(id, true)) role->AddEss(n);
}

int KeldPlayerRoleData::SailorMatCount(const std::string& id) const {
  auto* role = Role_(id, true);
  return role ? role->FragNum.Cur : 0;
}

bool KeldPlayerRoleData::CheckSailorMat(const std::string& id, int n) const {
  auto* role = Role_(id, true);
  return role && role->FragNum.Cur >= n;
}

void KeldPlayerRoleData::UseSailorMat(const std::string& id, int n) {
  auto* role = Role_(id, true);
  if (!role) return;
  if (role->FragNum.Cur < n) tLog::LogError("水手碎片不足");
  // UseEss tests the stock again and is what refuses the spend; the line above only adds the
  // error.
  role->UseEss(n);
}

static bool IsFull(const KeldRoleData& role) {
  return role.FragNum.Cur >= KeldConfig::SailorFragFullCount;
}

bool KeldPlayerRoleData::CheckSailorFragFull(const std::string& id) const {
  auto* role = Role_(id, false);
  return role && IsFull(*role);
}

bool KeldPlayerRoleData::CheckAnySailorFragFull() const {
  for (auto& [id, role] : AllRolesDic)
    if (IsFull(*role)) return true;
  return false;
}

// --- Currencies

static void Add(int& stock, int n, bool full, const char* refusal) {
  // full is the state before the addition, so n is not cut. With a maximum of 30, 29 wallets plus
  // 5 become 34, and further additions are refused until the stock is below 30 again.
  if (full) return tLog::Log(refusal, "", 3);
  stock += n;
}

static void Use(int& stock, int n, const std::string& what) {
  // A negative n would pass the next test and raise the stock.
  if (n < 0) return LogFault("使用值不可为负值：" + what);
  if (stock < n) return tLog::LogError(Format("使用的{0}数量超出当前量:{1},{2}", what, stock, n));
  stock -= n;
}

bool KeldPlayerRoleData::CheckWalletFull() const {
  return Wallet >= KeldConfig::WalletMax;
}
void KeldPlayerRoleData::AddWallet(int n) {
  Add(Wallet, n, CheckWalletFull(), "行囊已满，不可再增加");
}
void KeldPlayerRoleData::UseWallet(int n) {
  Use(Wallet, n, "行囊");
}

bool KeldPlayerRoleData::CheckPolicyFull() const {
  return PolicyBook >= KeldConfig::PolicyMax;
}
void KeldPlayerRoleData::AddPolicy(int n) {
  Add(PolicyBook, n, CheckPolicyFull(), "策书已满，不可再增加");
}
void KeldPlayerRoleData::UsePolicy(int n) {
  Use(PolicyBook, n, "命令书");
}

void KeldPlayerRoleData::UseCarrot(int n) {
  if (!CheckEnough(CarrotCount, n)) return tLog::LogError("胡萝卜数量不足：-" + ToText(n));
  CarrotCount.AddCur(-n);
}

void KeldPlayerRoleData::AddEssMate(const std::string& id, int n) {
  auto* essence = EssMatsDic.Find(id);
  if (!essence) return tLog::LogError("材料id错误：" + id);
  essence->AddCur(n);
}

void KeldPlayerRoleData::UseEssMate(const std::string& id, int n) {
  auto* essence = EssMatsDic.Find(id);
  if (!essence) return tLog::LogError("材料id错误：" + id);
  if (!CheckEnough(*essence, n)) return tLog::LogError("材料不足");
  essence->AddCur(-n);
}

int KeldPlayerRoleData::GetEssMatCount(const std::string& id) const {
  auto* essence = EssMatsDic.Find(id);
  // An unknown id is logged and counts as none, so a caller that compares amounts needs no test of
  // its own.
  if (!essence) tLog::LogError("该材料不存在：" + id);
  return essence ? essence->Cur : 0;
}

// Only these two are filled; carrots, essences and sailors stay as they are.
void KeldPlayerRoleData::OnNewGame() {
  Wallet = KeldConfig::WalletMax;
  PolicyBook = KeldConfig::PolicyMax;
}

}  // namespace KeldSea
