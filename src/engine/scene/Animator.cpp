#include "engine/scene/Animator.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Clip.h"
#include "engine/scene/Delays.h"
#include "engine/scene/Time.h"
#include "engine/ui/Element.h"
#include "engine/ui/Graphic.h"

using Kind = Track::Kind;

// --- States

const Clip* Animator::Find(std::string_view name) const {
  for (const Clip* clip : clips_)
    if (clip->name == name) return clip;
  return nullptr;
}

void Animator::SetClips(std::vector<const Clip*> clips) {
  clips_ = std::move(clips);
  clip_ = nullptr;
  if (clips_.empty()) return;
  const Clip& first = *clips_[0];
  Begin(first, first.anywhere ? Random::Decor().Range(0.0f, first.length) : 0);
}

bool Animator::Play(std::string_view state) {
  const Clip* clip = Find(state);
  if (clip)
    Begin(*clip, 0);
  else if (!Gone())
    LogOnce(object()->Path() + " has no clip \"" + std::string(state) + "\"");
  return clip != nullptr;
}

bool Animator::Keep(std::string_view state) {
  return StateName() == state || Play(state);
}

const std::string& Animator::StateName() const {
  static const std::string none;
  return clip_ ? clip_->name : none;
}

float Animator::StateTime() const {
  return clip_ && clip_->length > 0 ? time_ / clip_->length : 0;
}

float Animator::ClipLength(std::string_view name) const {
  const Clip* clip = Find(name);
  return clip ? clip->length : 0;
}

float Animator::FirstClipLength() const {
  return clips_.empty() ? 0 : clips_[0]->length;
}
bool Animator::HasClip(std::string_view name) const {
  return Find(name) != nullptr;
}

std::vector<std::string> Animator::ClipNames() const {
  std::vector<std::string> names;
  for (const Clip* clip : clips_) names.push_back(clip->name);
  return names;
}

// --- Time

void Animator::Update() {
  if (!perStep_) Advance(realTime_ ? Time::UnscaledDelta() : Time::Delta());
}

void Animator::FixedUpdate() {
  if (perStep_) Advance(Time::Step);
}

void Animator::Begin(const Clip& clip, float time) {
  clip_ = &clip;
  time_ = time;
  ended_ = perStep_ = false;
  targets_.clear();
  for (const Track& track : clip.tracks) {
    Target target{object()->FindOptional(track.child), nullptr, -1};
    if (target.object) {
      target.part = PartFor(track, *target.object);
      bool moves = track.kind == Kind::At || track.kind == Kind::Scale || track.kind == Kind::Turn;
      bool carries = track.kind == Kind::On || (moves && Delays::CountsInSteps());
      bool touches = track.kind >= Kind::Collider || (carries && target.object->GetBelow<Collider>());
      perStep_ |= touches && !realTime_;
    } else if (!Gone()) {
      LogOnce(object()->Path() + ": clip \"" + clip.name + "\" moves \"" + track.child +
              "\", which is missing");
    }
    targets_.push_back(target);
  }
  Apply(-1, time_);
}

void Animator::Advance(float seconds) {
  if (!clip_ || seconds * speed_ == 0) return;
  float from = time_, length = clip_->length;
  time_ += seconds * speed_;
  if (ended_) return;
  if (clip_->loop && length > 0) {
    constexpr float Hour = 3600;  // a float that grew for days would stand still
    float start = std::fmod(from, length), now = std::fmod(time_, length);
    if (time_ > 2 * Hour) time_ = std::ceil(Hour / length) * length + now;  // many lengths, as before
    return Apply(now < start ? -1 : start, now);
  }
  Apply(from, std::min(time_, length));
  if (time_ < length) return;
  const Clip* next = clip_->next.empty() ? nullptr : Find(clip_->next);
  if (next)
    Begin(*next, time_ - length);
  else
    ended_ = true;  // its last pose stays; code may move things on
}

// --- Poses

Component* Animator::PartFor(const Track& track, Object& o) {
  switch (track.kind) {
    case Kind::At:
      return o.Get<Element>();
    case Kind::Alpha:
      return o.GetOrAdd<AlphaGroup>();
    case Kind::Color:
    case Kind::Sprite:
    case Kind::Fill:
      if (auto* graphic = o.Get<Graphic>()) return graphic;
      return o.Get<Drawn>();
    case Kind::Size:
      if (auto* element = o.Get<Element>()) return element;
      return o.Get<Picture>();
    case Kind::Collider:
    case Kind::ColliderOffset:
    case Kind::ColliderOn:
      return o.Get<Collider>();
    default:
      return nullptr;
  }
}

void Animator::Apply(float from, float to) {
  const Clip& clip = *clip_;
  for (size_t i = 0; i < targets_.size() && clip_ == &clip; ++i)
    if (targets_[i].object && !clip.tracks[i].keys.empty())
      Apply(clip.tracks[i], targets_[i], from, to, clip.ease == Clip::Ease::Smooth,
            clip.ease == Clip::Ease::Step);
}

namespace {

// The key that holds at a time, and how far it is to the next.
struct Spot {
  int key = 0;
  float share = 0;
};

Spot Find(const std::vector<Track::Key>& keys, float time) {
  int last = static_cast<int>(keys.size()) - 1, key = 0;
  while (key < last && keys[key + 1].time <= time) ++key;
  if (key == last || time <= keys[key].time) return {key, 0};
  return {key, (time - keys[key].time) / (keys[key + 1].time - keys[key].time)};
}

// Also what was on for a moment since the last look.
bool IsOn(const std::vector<Track::Key>& keys, float from, float to) {
  if (keys[Find(keys, to).key].value[0] != 0) return true;
  return from >= 0 && std::any_of(keys.begin(), keys.end(), [=](auto& key) {
           return key.time > from && key.time <= to && key.value[0] != 0;
         });
}

template <class C, class F>
void With(const Ref<Component>& part, F change) {
  if (auto* one = dynamic_cast<C*>(part.Get())) change(*one);
}

}  // namespace

void Animator::Apply(const Track& track, Target& target, float from, float to, bool smooth, bool jumps) {
  Object& o = *target.object;
  if (track.kind == Kind::On) return o.SetActive(IsOn(track.keys, from, to));
  if (track.kind == Kind::ColliderOn)
    return With<Collider>(target.part, [&](Collider& c) { c.Switch(IsOn(track.keys, from, to)); });

  Spot spot = ::Find(track.keys, to);
  const Track::Key& key = track.keys[spot.key];
  if (track.kind == Kind::Sprite) {
    if (std::exchange(target.shown, spot.key) == spot.key) return;
    With<Image>(target.part, [&](Image& image) { image.SetSprite(key.sprite); });
    With<Line>(target.part, [&](Line& line) { line.SetSprite(Resources::GetSprite(key.sprite)); });
    return With<Picture>(target.part, [&](Picture& picture) { picture.SetSprite(key.sprite); });
  }

  std::array<float, 4> v = key.value;
  if (float t = spot.share; t > 0 && !jumps) {
    if (smooth) t = t * t * (3 - 2 * t);
    for (size_t i = 0; i < v.size(); ++i) v[i] += (track.keys[spot.key + 1].value[i] - v[i]) * t;
  }
  Vector2 pair{v[0], v[1]};
  switch (track.kind) {
    case Kind::At:
      if (target.part) return static_cast<Element*>(target.part.Get())->SetAt(pair);
      return o.SetLocalPos(pair);
    case Kind::Scale:
      return o.SetLocalScale(pair);
    case Kind::Turn:
      return o.SetLocalTurn(v[0]);
    case Kind::Alpha:
      return With<AlphaGroup>(target.part, [&](AlphaGroup& group) { group.SetAlpha(v[0]); });
    case Kind::Color:
      With<Graphic>(target.part, [&](Graphic& graphic) { graphic.SetColor({v[0], v[1], v[2], v[3]}); });
      return With<Drawn>(target.part, [&](Drawn& drawn) { drawn.SetColor({v[0], v[1], v[2], v[3]}); });
    case Kind::Size:
      With<Element>(target.part, [&](Element& element) { element.SetSize(pair); });
      return With<Picture>(target.part, [&](Picture& picture) { picture.SetSize(pair); });
    case Kind::Fill:
      return With<Image>(target.part, [&](Image& image) { image.SetFill(v[0]); });
    case Kind::Collider:
      return With<Collider>(target.part, [&](Collider& collider) {
        bool on = pair.x != 0 && pair.y != 0;
        if (on) collider.SetSize(pair);
        collider.Switch(on);
      });
    case Kind::ColliderOffset:
      return With<Collider>(target.part, [&](Collider& collider) { collider.SetMiddle(pair); });
    default:
      return;
  }
}
