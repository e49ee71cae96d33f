namespace VIDA;

/// <summary>Makes a party of the first units that a player has, and has every kind of battle begin with it.</summary>
[Pin(0, "Request", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
public class FlowNode_ReqTutorialParty : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        var player = GameManager.Instance.Player;
        var party = player.FindPartyOfType(PlayerPartyTypes.Normal)!;
        UnitData[] members = [.. (player.Units ?? []).Take(party.MAINMEMBER_START..party.MAX_MAINMEMBER).Where(static unit => !unit.UnitParam.IsHero)];
        for (int slot = 0; slot < party.MAX_UNIT; slot++) party.SetUnitUniqueID(slot, members.ElementAtOrDefault(slot)?.UniqueID ?? 0);
        Enabled = true;
        ExecRequest(new ReqParty(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            if (Network.ErrCode is Network.EErrCode.NoUnitParty or Network.EErrCode.IllegalParty) OnFailed();
            else OnRetry();
            return;
        }
        Json_PlayerDataAll body;
        try
        {
            body = ReadBody<Json_PlayerDataAll>(www) ?? throw new InvalidJSONException();
            if (body.player != null) GameManager.Instance.Deserialize(body.player);
            GameManager.Instance.Deserialize(body.parties);
        }
        catch (Exception e)
        {
            OnRetry(e);
            return;
        }
        if (body.parties is [var first, ..]) SeedPresets(first);
        Network.RemoveAPI();
        Finish(10);
    }

    private static void SeedPresets(Json_Party json)
    {
        for (var type = PlayerPartyTypes.Normal; type < PlayerPartyTypes.Max; type++)
        {
            if (type is PlayerPartyTypes.Ordeal or PlayerPartyTypes.Support or PlayerPartyTypes.Adventure or PlayerPartyTypes.GuildTraining) continue;
            var party = new PartyData(type);
            party.Deserialize(json);
            var edit = type.ToEditPartyType();
            var teams = Enumerable.Range(0, edit.GetMaxTeamCount()).Select(i => new PartyEditData(PartyUtility.CreateDefaultPartyNameFromIndex(i), party));
            PartyUtility.SaveTeamPresets(edit, 0, [.. teams], false);
        }
    }
}
