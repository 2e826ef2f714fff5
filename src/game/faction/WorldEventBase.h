// A turn of the world's story from the table "worldevent": opened by a task or by where the player takes
// ports, it acts on its day of the month or the year and ends after so many times.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"

class Row;

namespace KeldSea {

class WorldEventBase : public DataSaveBase {
 public:
  static constexpr int AutoDay = 3;
  static constexpr int UnActive = 0, Active = 1, Closed = 2;

  virtual void NewGameInit(const Row& cfg);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string id;
  int TriggerCount = 0;
  int State = UnActive;

  const Row& EventCfg() const;
  bool IsUnActive() const { return State == UnActive; }
  bool IsClose() const { return State == Closed; }
  void OpenState();
  bool CheckInvadeSeaOpen(const std::string& seaId);
  bool CheckInvadeAreaOpen(const std::string& areaId);

  virtual bool CheckAutoStart();
  virtual bool DailyRefresh();  // true when it acted today, so that the events after it wait
  virtual void ShowOpenStateUI();
  void ShowLateTip();  // of an event that a port or the story has opened
  virtual bool CheckAutoStartDate();
  virtual void CheckAutoEnd();
  virtual bool CanTrigger();
  virtual void EventActive() { ++TriggerCount; }

 protected:
  bool TipWaits_ = false;

 private:
  bool OpenByPlace_(const char* kind, const std::string& place);
};

// New pirates arrive, with a warning.
class WorldEvent_PirateInvade : public WorldEventBase {
 public:
  void EventActive() override;
  void AddPirateFaction();
  static void ShowWarningPanel();
};

// The nations stir: they begin to act, reach further, decide faster or grow stronger.
class WorldEvent_ForceExpend : public WorldEventBase {
 public:
  bool DailyRefresh() override;
  void EventActive() override;
  bool CheckMainTaskOpen();

 private:
  void EventActivePara_(const std::string& para);
  void OpenAction_(const std::string& factionId);
  void AddFactionThreats_(const std::string& factionId, int threat);
  void SetFactionDecyle_(const std::string& factionId, int dcycle);
};

}  // namespace KeldSea
