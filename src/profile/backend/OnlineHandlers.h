// Names that scene objects of the online features carry. They have no behaviour.
#pragma once

#include "engine/object/Component.h"

class SocialHandler final : public Component {};
class OnlineHandler final : public Component {};
class OfflineMessageBuffer final : public Component {};
class FacebookLoginManager {};
