/*
 * Kinds of party, numbered from 0 in declaration order; Max comes last and equals their count, 20.
 */
namespace VIDA;

public enum PlayerPartyTypes
{
    Normal,
    Event,
    Multiplay,
    Arena,
    ArenaDef,
    Character,
    Tower,
    Versus,
    MultiTower,
    Ordeal,
    RankMatch,
    Raid,
    GuildRaid,
    StoryExtra,
    Support,
    GvG,
    WorldRaid,
    Adventure,
    BulkSkip,
    GuildTraining,
    Max,
}
