/*
 * Ties one row of the server's node list to its master entry and reads from the state whether the
 * place is the guild's own or open to a declaration.
 */
namespace VIDA;

/// <summary>A place as the player's guild sees it.</summary>
public enum GvGNodeState { Npc = 0, OccupySelf = 10, DeclareSelf = 11, DeclaredEnemy = 12, OccupyOther = 20, DeclareOther = 21 }

/// <param name="GuildId">Who holds it; 0 for the wardens.</param>
public record GvGNodeData(GvGNodeParam NodeParam, GvGNodeState State, int GuildId, int DeclaredGuildId, DateTime CaptureTime, DateTime AttackEnableTime, int DefensePartyNum)
{
    public int NodeId => NodeParam.Id;
    public bool CanDeclare => State is GvGNodeState.Npc or GvGNodeState.OccupyOther;
    /// <summary>
    /// DeclaredEnemy still counts as own, so such a place cannot be declared on.
    /// </summary>
    public bool IsOwn => State is GvGNodeState.OccupySelf or GvGNodeState.DeclaredEnemy;
    public bool IsAttackWait => TimeManager.ServerTime < AttackEnableTime;

    /// <summary>
    /// Gives null when no master entry is found for the id.
    /// </summary>
    public static GvGNodeData? From(JSON_GvGNodeData json) => GvGNodeParam.GetNode(json.id) is not { } node ? null : new(node, (GvGNodeState)json.state, json.gid,
        json.declared_gid, TimeManager.FromUnixTime(json.capture_time), TimeManager.FromUnixTime(json.attack_enable_time), json.defense_party_num);
}
