using Jx;

namespace Server.Tests;

/// <summary>Parties travel to the server and back as the client writes and reads them.</summary>
public class PartyTests : ClientTest
{
    private PlayerData Player => GameManager.Instance.Player;

    [Fact]
    public void A_changed_party_is_kept()
    {
        SignIn();
        var party = Player.FindPartyOfType(PlayerPartyTypes.Normal);
        long[] crew = [.. Player.Units!.Select(static unit => unit.UniqueID)];
        long[] wanted = [crew[2], crew[0], 0, crew[3], 0, crew[1]];
        for (int i = 0; i < wanted.Length; i++) party.SetUnitUniqueID(i, wanted[i]);

        var saved = Read(Ask(new ReqParty(static _ => { })));
        Player.Deserialize(saved.parties);
        Assert.Equal(wanted, Enumerable.Range(0, 6).Select(party.GetUnitUniqueID));
        Assert.Equal(4, Player.FindPartyOfType(PlayerPartyTypes.Event).Num);
        Assert.Equal(wanted, Read(Ask("login")).parties.Single(static party => party.ptype == "norm").units);
    }

    [Theory]
    [InlineData("0,0,0,0,0,0", Network.EErrCode.NoUnitParty)]
    [InlineData("{0},{0},0,0,0,0", Network.EErrCode.IllegalParty)]
    [InlineData("{0},999999,0,0,0,0", Network.EErrCode.IllegalParty)]
    [InlineData("{0},{1},0,0,0,0,0,0", Network.EErrCode.IllegalParty)]
    public void A_party_that_cannot_be_is_refused_and_changes_nothing(string units, Network.EErrCode error)
    {
        SignIn();
        object[] crew = [.. Player.Units!.Select(static unit => (object)unit.UniqueID)];
        string answer = Ask("party2", $"\"parties\":[{{\"units\":[{string.Format(units, crew)}],\"ptype\":\"norm\"}}]");
        Assert.Equal((int)error, JSONParser.parseJSONObject<WebAPI.JSON_BaseResponse>(answer).stat);
        Assert.Equal(crew.Length, Read(Ask("login")).parties.Single(static party => party.ptype == "norm").units.Length);
    }
}
