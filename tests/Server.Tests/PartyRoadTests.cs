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
        SceneManager.Load("QuestList");
        var visitor = new Visitor();
        visitor.Frames(1);
        new GameObject("Events").Add<PointerModule>(); // the home has one
        visitor.Rest();
        visitor.Tap("Prepare");
        visitor.Until("The party shows", static () => PartyWindow2.Instance is { CurrentParty: not null });
        visitor.Rest();
        Assert.Equal(["Renn", "Elspeth", "Linya", "Pell"], Members());

        Choose("Linya", "Leave empty");
        visitor.Until("Linya is out", static () => Members().Length == 3);
        Choose("Pell", "Elspeth"); // they change places
        visitor.Until("The two have changed places", static () => Members() is ["Renn", "Pell", "Elspeth"]);
        Choose("Item", "Picnic Pie");
        visitor.Until("There is something in the bag", static () => Player.Inventory[0] is { Skill: not null, Num: > 0 });
        visitor.Rest();
        visitor.Tap("Back");
        visitor.Until("The party is closed", static () => PartyWindow2.Instance is null);

        Assert.Equal(["Renn", "Pell", "Elspeth"], Player.FindPartyOfType(PlayerPartyTypes.Normal).ToUnits().OfType<UnitData>().Select(static unit => unit.UnitParam.name));
        Assert.Empty(Errors);
        Assert.Empty(UIUtility.Pool.Children);

        void Choose(string slot, string choice)
        {
            visitor.Rest();
            visitor.Tap(slot);
            visitor.Rest();
            visitor.Tap(choice);
        }
    }

    private static string[] Members() => [.. PartyWindow2.Instance!.CurrentParty!.Units.OfType<UnitData>().Select(static unit => unit.UnitParam.name)];
}
