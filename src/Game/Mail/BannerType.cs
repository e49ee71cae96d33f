/*
 * Lists the places a banner can lead to; BannerParam parses them from text, so renaming a member
 * makes rows with the old name fail.
 */
namespace VIDA;

/// <summary>Where a banner leads.</summary>
public enum BannerType
{
    storyQuest,
    eventQuest,
    multiQuest,
    gacha,
    shop,
    url,
    towerQuest,
    arena,
    pvp,
    ordealQuest,
    beginner,
    advanceQuest,
    genesisQuest,
    guild,
    guildTraining,
    dragongod,
    pointevent,
    unknown,
}
