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

    [Fact]
    public void Parties_that_were_never_formed_follow_the_story_s()
    {
        SignIn();
        long[] crew = [.. Player.Units!.Select(static unit => unit.UniqueID)];
        Form("norm", crew[3], crew[1], crew[2], crew[0]);
        Assert.Equal([crew[3], crew[1], crew[2]], Members("coldef"));
        Assert.Equal([crew[3], crew[1], crew[2], crew[0]], Members("raidboss"));

        Form("tower", crew[1], crew[0]);
        Form("norm", crew[2]); // those who stay at home from it still defend the player’s place
        Assert.Equal([crew[1], crew[0]], Members("tower"));
        Assert.Equal((crew[2], 3), (Members("coldef")[0], Members("coldef").Distinct().Count()));

        void Form(string type, params long[] units) => Player.Deserialize(Read(Ask("party2", $"'parties':[{{'ptype':'{type}','units':[{string.Join(',', units)}]}}]")).parties);
        long[] Members(string type) => [.. Read(Ask("login")).parties.Single(party => party.ptype == type).units.Where(static id => id != 0)];
    }

    [Fact]
    public void Party_screens_show_whom_the_server_knows_until_the_player_forms_a_team()
    {
        SignIn();
        var units = Player.Units!;
        Tell(2, 1);
        Assert.All(Kept(), team => Assert.Equal([units[2], units[1]], team.Units.OfType<UnitData>()));

        var teams = Kept();
        teams[1].Units[0] = units[3];
        PartyUtility.SaveTeamPresets(PartyWindow2.EditPartyTypes.Event, 1, teams, false);
        Tell(0, 3);
        Assert.Equal([units[2], units[3]], Kept().Take(2).Select(static team => team.Units[0]));

        void Tell(params int[] members) => Player.Deserialize([new Json_Party { ptype = "ev", units = [.. members.Select(i => units[i].UniqueID)] }]);
        static List<PartyEditData> Kept() => PartyUtility.LoadTeamPresets(PartyWindow2.EditPartyTypes.Event, out _)!;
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

    [Fact]
    public void What_is_packed_lies_in_one_place_and_can_be_put_back()
    {
        SignIn();
        var row = new GameObject("Row").Add<ListItemEvents>();
        var list = new GameObject("List").Add<ItemList>();
        (list.ItemTemplate, list.Slots) = (row, [.. Enumerable.Range(0, PlayerData.INVENTORY_SIZE).Select(static i =>
        {
            var slot = new GameObject("Slot").Add<InventorySlot>();
            slot.Index = i;
            return slot;
        })]);
        Until(() => row.GameObject.Copies().Count > 0);
        var pie = row.GameObject.Copies()[0].Get<ListItemEvents>()!;

        pie.Select(); // into the first place, after which the second is chosen
        pie.Select();
        Assert.Equal([1], Player.Inventory.Index().Where(static place => place.Item is not null).Select(static place => place.Index));
        list.Activated(ItemList.PIN_RESET);
        Assert.All(Player.Inventory, Assert.Null);
    }
}
