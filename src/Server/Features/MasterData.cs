using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>The tables of the world, for clients that have no current ones.</summary>
internal static class MasterData
{
    [Answers("mst/10/master", Guest = true, Fixed = true)]
    public static object Master(Call call) => Tables.World.Master;

    [Answers("mst/10/quest", Guest = true, Fixed = true)]
    public static object Quests(Call call) => Tables.World.Quests;

    /// <summary>A client says that its tables are not the announced ones. Rules are checked here anyway, so it is only noted.</summary>
    [Answers("master/log")]
    [Answers("master/md5")]
    public static void Altered(Call call) => Engine.EngineLog.Warning($"The tables of player {call.Who.Player} differ from the server's.");
}
