namespace Server.Tests;

/// <summary>Tests with a player who is far into the game and has some of everything.</summary>
public abstract class SeasonedTest : ClientTest
{
    protected SeasonedTest() => SignIn();

    protected override bool IsSeasoned => true;

    protected Json_PlayerDataAll Now => Read(Ask("login"));

    protected static void Nothing(WWWResult www)
    {
    }

    protected int Stock(string iname) => Now.items.SingleOrDefault(item => item.iname == iname)?.num ?? 0;
}
