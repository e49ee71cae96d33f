using static VIDA.Network;

namespace VIDA;

public partial class ReqGvGParty(long gid, ResponseCallback response) : GvGRequest("gvg/party", gid, response);

public partial class ReqGvGPartySet(long gid, int number, long[] units, ResponseCallback response) : GvGRequest("gvg/party/set", gid, response, null, ("party_no", number), ("units", units));

public partial class ReqGvGPartyNameSet(long gid, int number, string name, ResponseCallback response)
    : GvGRequest("gvg/party/set_name", gid, response, null, ("party_no", number), ("party_name", name));

/// <summary>Brings the player's teams for the war.</summary>
[NodeType("GvG/Req/GvGParty", DefaultNodeColor)]
[PackedAnswer<ReqGvGParty.Response>]
public partial class FlowNode_ReqGvGParty : FlowNode_GvGRequest<ReqGvGParty.Response>
{
    protected override void Take(ReqGvGParty.Response body) => TakeTeams(body.parties, body.party_decks, body.invalid_units);

    protected override WebAPI Request(long gid) => new ReqGvGParty(gid, ResponseCallback);

    internal static void TakeTeams(JSON_GvGPresetPartyUnits[]? parties, JSON_PartyOverWrite[]? outfits, Json_InvalidSkill[]? skills)
    {
        War.SetupPresetParty(parties);
        Player.Deserialize(outfits);
        Player.Deserialize(skills, (int)EInvalidSkillApplyType.GvG);
    }
}

/// <summary>Stores the team that was shown before the last change of team, or else the one that is shown.</summary>
[NodeType("GvG/Req/GvGPartySet", DefaultNodeColor)]
[PackedAnswer<ReqGvGPartySet.Response>]
public partial class FlowNode_ReqGvGPartySet : FlowNode_GvGRequest<ReqGvGPartySet.Response>
{
    protected override void Take(ReqGvGPartySet.Response body) => FlowNode_ReqGvGParty.TakeTeams(body.parties, body.party_decks, body.invalid_units);

    protected override WebAPI? Request(long gid)
    {
        int changed = War.GvGPresetOldIndex;
        War.GvGPresetOldIndex = War.GvGPresetIndex;
        return War.GvGPresetList.ElementAtOrDefault(changed) is { } team ? new ReqGvGPartySet(gid, team.PartyNo, team.Units, ResponseCallback) : null;
    }
}

[NodeType("GvG/Req/GvGPartyNameSet", DefaultNodeColor)]
[PackedAnswer<ReqGvGPartyNameSet.Response>]
public partial class FlowNode_ReqGvGPartyNameSet : FlowNode_GvGRequest<ReqGvGPartyNameSet.Response>
{
    protected override WebAPI? Request(long gid) => War.GvGPresetList.ElementAtOrDefault(War.GvGPresetRenameIndex) is { Name.Length: > 0 } team
        ? new ReqGvGPartyNameSet(gid, team.PartyNo, team.Name, ResponseCallback) : null;
}
