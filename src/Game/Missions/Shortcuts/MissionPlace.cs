using System.Reflection;

namespace VIDA;

/// <summary>Where missions make progress.</summary>
public enum MissionPlace
{
    Nowhere, Home, Gacha, BuyGold, News, Friends, Review, Account, SignIn, Link, Tips, Cards, Equipment,
    Quest, Elite, Event, CombatPowerQuest, BeginnerQuest, CharacterQuest, Tower, Ordeal, Genesis, Advance, PointQuest, PointQuestTop, Adventure,
    Multi, MultiTower, Arena, Duel, Versus, Guild, Raid, GuildRaid,
    Units, UnitLevel, UnitJob, Ability, AbilitySet, ArtifactTransmute, ArtifactStrength, ArtifactEvolve, ArtifactLevel,
    Shop, ShopTabi, ShopKimagure, ShopMonozuki, ShopTour, ShopArena, ShopMulti, ShopPieces, ShopArtifact, ShopEvent, ShopLimited, ShopPort,
}

/// <summary>An output by which a screen sends the player to these places.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ShortcutAttribute(int id, string name, params MissionPlace[] places) : Pin(id, name, PinTypes.Output, id)
{
    public MissionPlace[] Places => places;

    public static IEnumerable<ShortcutAttribute> Of(Component screen) => screen.GetType().GetCustomAttributes<ShortcutAttribute>(inherit: true);
}
