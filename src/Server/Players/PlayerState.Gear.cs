/*
 * Adds forge, rune and invitation records to a player's state, where the Holdings constructor
 * finds them by reflection as public properties.
 */
namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>
    /// Rows are stored under this name; if it changed, Read would skip the old ones.
    /// </summary>
    public Single<ForgeNotes> Forge { get; } = new("_forge");
    public Section<Json_RuneData> Runes { get; } = new("runes", static rune => rune.iid);
    /// <summary>
    /// Keyed by rare, so gauges of equal rare share one key.
    /// </summary>
    public Section<Json_RuneEnforceGaugeData> RuneGauges { get; } = new("rune_enforce_gauge", static gauge => gauge.rare);
    public Single<RuneBoxNotes> RuneBox { get; } = new("_runebox");
    public Single<InvitationNotes> Invitations { get; } = new("_invitations");

    public sealed class InvitationNotes
    {
        public bool WasSent;
    }

    public sealed class RuneBoxNotes
    {
        public int Expansions;
    }

    public sealed class ForgeNotes
    {
        public bool WasGreeted;
    }
}
