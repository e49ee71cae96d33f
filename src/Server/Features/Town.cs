using Server.Calls;

namespace Server.Features;

/// <summary>What the town shows on each arrival.</summary>
internal static class Town
{
    /// <summary>Nobody here has a guild, a room to be invited to or an offer, so those marks stay as they are by default.</summary>
    [Answers("home")]
    public static object Status(Call call) => new JSON_HomeApiResponse { player = new() };
}
