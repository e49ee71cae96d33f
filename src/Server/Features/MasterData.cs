using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>The tables of the world, for clients that have no current ones.</summary>
internal static class MasterData
{
    [Answers("mst/10/master", Guest = true)]
    public static object Master(Call call) => Tables.World.Master;

    [Answers("mst/10/quest", Guest = true)]
    public static object Quests(Call call) => Tables.World.Quests;
}
