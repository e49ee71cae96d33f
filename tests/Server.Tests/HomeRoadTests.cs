namespace Server.Tests;

/// <summary>At home, to the quests and back, and something to eat, as a player taps it.</summary>
public class HomeRoadTests : ClientTest
{
    [Fact]
    public void The_player_goes_to_the_quests_comes_home_and_eats()
    {
        SignIn();
        SceneManager.Load("Home");
        var visitor = new Visitor();
        Arrive("Town");

        visitor.Tap("Quest");
        Arrive("QuestList");
        Assert.False(Objects.Find("Town").Exists());
        visitor.Tap("Back");
        Arrive("Town");

        var player = GameManager.Instance.Player;
        int before = player.Stamina;
        visitor.Tap("More");
        visitor.Until("The food shows", static () => Objects.First<HealAp>() is not null);
        visitor.Rest();
        visitor.Tap("Granford Loaf");
        visitor.Rest();
        visitor.Tap("Eat");
        visitor.Until("The crew is stronger", () => player.Stamina == before + 20);
        Assert.Empty(Errors);

        void Arrive(string room)
        {
            visitor.Until($"{room} opens", () => Objects.Find(room).Exists() && HomeWindow.Current is { IsReadyInTown: true });
            visitor.Rest();
        }
    }
}
