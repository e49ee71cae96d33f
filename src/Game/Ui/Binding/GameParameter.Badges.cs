/*
 * Registers the badge entries, tying each parameter type to one or more of GameManager's badge
 * flags. The check sits in a lambda, so it asks for the state when the entry runs.
 */
using Badges = VIDA.GameManager.BadgeTypes;
using static VIDA.ParameterTypes;

namespace VIDA;

// Marks that something waits for the player.
public partial class GameParameter
{
    private static void AddBadges(ValueTable t)
    {
        Badge(BADGE_UNIT, Badges.Unit | Badges.UnitUnlock);
        Badge(BADGE_UNITENHANCED, Badges.Unit);
        Badge(BADGE_UNITUNLOCKED, Badges.UnitUnlock);
        Badge(BADGE_GACHA, Badges.GoldGacha | Badges.RareGacha);
        Badge(BADGE_GOLDGACHA, Badges.GoldGacha);
        Badge(BADGE_RAREGACHA, Badges.RareGacha);
        Badge(BADGE_ARENA, Badges.Arena);
        Badge(BADGE_MULTIPLAY, Badges.Multiplay);
        Badge(BADGE_DAILYMISSION, Badges.DailyMission);
        Badge(BADGE_FRIEND, Badges.Friend);
        Badge(BADGE_GIFTBOX, Badges.GiftBox);
        Badge(BADGE_SHORTCUTMENU, Badges.Unit | Badges.UnitUnlock | Badges.DailyMission | Badges.GiftBox);
        // Asks the widget itself, where the badges above ask only the GameManager.
        t.When(DONTUSE_UNLOCK_SHOWED, static p => p.CheckUnlockInstanceType());

        // The widget is ignored, so the same badge shows alike wherever it is placed.
        void Badge(ParameterTypes type, Badges badges) => t.When(type, _ => GameManager.Instance.CheckBadges(badges));
    }
}
