namespace VIDA;

/// <summary>Makes a party of the first units that a player has, and has every kind of battle begin with it.</summary>
[Pin(0, "Request", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
public class FlowNode_ReqTutorialParty : RequestNode<Json_PlayerDataAll>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask()
    {
        var party = Player.FindPartyOfType(PlayerPartyTypes.Normal)!;
        UnitData[] members = [.. (Player.Units ?? []).Take(party.MAINMEMBER_START..party.MAX_MAINMEMBER).Where(static unit => !unit.UnitParam.IsHero)];
        for (int slot = 0; slot < party.MAX_UNIT; slot++) party.SetUnitUniqueID(slot, members.ElementAtOrDefault(slot)?.UniqueID ?? 0);
        return new ReqParty(ResponseCallback);
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        if (body.player != null) Hub.Deserialize(body.player);
        Hub.Deserialize(body.parties);
        if (body.parties is [var first, ..]) SeedPresets(first);
    }

    protected override Action On(Network.EErrCode code) => code is Network.EErrCode.NoUnitParty or Network.EErrCode.IllegalParty ? OnFailed : Refuse;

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
