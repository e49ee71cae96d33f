using Server.Calls;

namespace Server.Tests;

/// <summary>From the quest list through the party to the quest, as a player taps it.</summary>
public class PartyRoadTests : ClientTest
{
    private static PlayerData Player => GameManager.Instance.Player;

    [Theory]
    [InlineData(RestorePoints.Home)]
    [InlineData(RestorePoints.QuestList)] // back from a quest of a chapter that is gone
    public void The_player_changes_the_party_and_comes_back(RestorePoints from)
    {
        SignIn();
        HomeWindow.SetRestorePoint(from);
        GlobalVars.SelectedChapter.Set("");
        var visitor = OpenParty();
        visitor.Rest();
        Assert.Equal(["Renn", "Elspeth", "Linya", "Pell"], Members());

        Choose(visitor, "Linya", "Leave empty");
        visitor.Until("Linya is out", static () => Members().Length == 3);
        Choose(visitor, "Pell", "Elspeth"); // they change places
        visitor.Until("The two have changed places", static () => Members() is ["Renn", "Pell", "Elspeth"]);
        Choose(visitor, "Item", "Picnic Pie");
        visitor.Until("There is something in the bag", static () => Player.Inventory[0] is { Skill: not null, Num: > 0 });
        visitor.Rest();
        visitor.Tap("Back");
        visitor.Until("The party is closed", static () => PartyWindow2.Instance is null);

        Assert.Equal(["Renn", "Pell", "Elspeth"], Player.FindPartyOfType(PlayerPartyTypes.Normal).ToUnits().OfType<UnitData>().Select(static unit => unit.UnitParam.name));
        Assert.Empty(Errors);
        Assert.Empty(UIUtility.Pool.Children);
    }

    [Fact]
    public void Fill_keeps_who_leads_brings_somebody_who_heals_and_obeys_a_wish_once()
    {
        SignIn();
        Json_Unit[] twins = [.. Enumerable.Range(0, 3).Select(_ => Read(Ask("login")).units.Single(static unit => unit.iname == "UN_V2_ELSPETH"))];
        foreach (var (i, twin) in twins.Index()) (twin.iid, twin.exp) = (twin.iid + 1000 + i, 600); // stronger than everybody else
        Player.Deserialize(twins);
        var visitor = OpenParty();

        GlobalVars.RecommendTeamSettingValue = new(GlobalVars.RecommendType.Speed, EElement.Water);
        Assert.Equal("Renn Linya Pell Elspeth Elspeth Elspeth", Filled());
        Assert.Equal("Elspeth Elspeth Elspeth Pell Linya Renn", Filled());

        string Filled()
        {
            PartyWindow2.Instance!.Activated(PartyWindow2.PIN_INPUT_RECOMMEND_TEAM);
            visitor.Rest();
            return string.Join(' ', Members());
        }
    }

    [Fact]
    public void Fill_sends_those_to_the_front_whom_their_new_cards_make_stronger()
    {
        SignIn();
        Ask("test/newcomer");
        Player.Deserialize(Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "'last_iid':0")).cards);
        Player.Deserialize(Read(Ask("login")).units);
        var visitor = OpenParty();
        Assert.True(AutoEquipConceptCard.CanImprove(Player.FindUnitDataByUnitID("UN_V2_RENN")!));
        visitor.Tap("Fill");
        visitor.Until("The newcomer has a card", static () => Player.Units!.Exists(static unit => unit is { UnitID: "UN_V2_COLM", MainConceptCard: not null }));
        visitor.Rest();

        string[] members = Members();
        Assert.Equal(("Renn", 5), (members[0], members.Length));
        Assert.Contains("Colm", members[..4]);
        Assert.False(PartyWindow2.Instance!.FillHelps!.ActiveInHierarchy);
        Assert.False(AutoEquipConceptCard.CanImprove(Player.FindUnitDataByUnitID("UN_V2_RENN")!)); // the good one is taken, and one more of the others is no better

        visitor.Tap("Clear");
        visitor.Until("It could be better again", static () => PartyWindow2.Instance!.FillHelps!.ActiveInHierarchy);
    }

    /// <summary>All but a weak newcomer keep a card of little worth, and the best is free.</summary>
    [Answers("test/newcomer")]
    internal static void Arrive(Call call)
    {
        foreach (var unit in call.Player.Units.All.ToArray()) Features.Cards.Keep(call, unit, "CC_SHEEP");
        call.GrantUnit("UN_V2_COLM", 0);
        Features.Cards.Give(call, "CC_KILN", 1);
    }

    [Fact]
    public void Whoever_clears_the_party_by_mistake_takes_it_back()
    {
        SignIn();
        var visitor = OpenParty();
        visitor.Tap("Clear");
        visitor.Until("One is left", static () => Members() is ["Renn"]);
        visitor.Tap("Undo");
        visitor.Until("All are back", static () => Members() is ["Renn", "Elspeth", "Linya", "Pell"]);
        visitor.Tap("Clear");
        visitor.Tap("Fill");
        visitor.Until("It is another party, which can be cleared", () => visitor.CanTap("Clear"));
        Assert.Empty(Errors);
    }

    private static void Choose(Visitor visitor, string slot, string choice)
    {
        visitor.Rest();
        visitor.Tap(slot);
        visitor.Rest();
        visitor.Tap(choice);
    }

    private static Visitor OpenParty()
    {
        SceneManager.Load("QuestList");
        var visitor = new Visitor();
        visitor.Frames(1);
        new GameObject("Events").Add<PointerModule>(); // the home has one
        visitor.Rest();
        visitor.Tap("Prepare");
        visitor.Until("The party shows", static () => PartyWindow2.Instance is { CurrentParty: not null });
        return visitor;
    }

    private static string[] Members() => [.. PartyWindow2.Instance!.CurrentParty!.Units.OfType<UnitData>().Select(static unit => unit.UnitParam.name)];
}
