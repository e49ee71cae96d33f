/*
 * Plays one quest's battle from signing in to its result and saves pictures along the way. Play
 * readies the sample player and the party, chooses between online and offline, and waits for the
 * scene. Then BattleOrders follows the given text, or auto play fights while Play waits for turns.
 * Waits that run out and orders that can't be followed end in 1 instead of 0.
 */
using Engine.Window;
using VIDA;

namespace Tessaril;

/// <summary>Lets the machine fight one battle for both sides, and takes pictures of it.</summary>
internal sealed class BattleView(GameWindow window, string file)
{
    /// <summary>
    /// 14,400 frames, four minutes at 60 a second. The visitor for the battle gets this patience;
    /// the one that signs in keeps its own.
    /// </summary>
    private const int MostFrames = 60 * 60 * 4;
    private int pictures;

    /// <summary>0 when the battle ended by itself.</summary>
    public int Play(string quest, string? orders = null)
    {
        SamplePlayer.SignIn(new Visitor(window.Skip));
        if (GameManager.Instance.FindQuest(quest) is null)
        {
            Console.Error.WriteLine($"There is no quest {quest}. Those with battles: {string.Join(", ", GameManager.Instance.Quests.Select(static q => q.iname))}");
            return 1;
        }
        // Noted before the party's step is cut off the orders, since it also decides about the
        // server below.
        bool dressed = orders?.StartsWith("party ", StringComparison.Ordinal) == true;
        // The step needs its semicolon: "party SUZU;" leaves an empty text, which still counts as
        // orders, so auto play stays off.
        if (orders?.Split(';', 2) is [var first, var rest] && first.StartsWith("party ", StringComparison.Ordinal))
        {
            Dress(first.Split(' ')[1..]);
            orders = rest;
        }
        GameUtility.Config_UseAutoPlay.Value = orders is null;
        var visitor = new Visitor(window.Skip) { Patience = MostFrames };
        // The server lets a new player into few quests, and only with the player's own party; the others are played without it.
        bool open = !dressed && GameManager.Instance.Player.IsQuestAvailable(quest);
        VIDA.Network.Mode = open ? VIDA.Network.EConnectMode.Online : VIDA.Network.EConnectMode.Offline;
        SamplePlayer.SetOut(quest);
        try
        {
            // Without a scene there is nothing to picture, so a timeout here only reports, while
            // the later one saves a picture first.
            visitor.Until("The battle's scene opens", static () => SceneBattle.Instance.Exists());
        }
        catch (TimeoutException e)
        {
            Console.Error.WriteLine($"{quest} can't be played. {e.Message}");
            return 1;
        }
        var scene = SceneBattle.Instance!;
        try
        {
            visitor.Until("The battle begins", () => scene.QuestStart);
            visitor.Until("The picture comes", static () => !GameUtility.IsScreenFading);
            Save();
            if (orders is not null)
            {
                visitor.Until("The player's turn comes", () => scene.StateName == "State_MapCommandV2");
                visitor.Rest();
                Save();
                new BattleOrders(visitor, scene, Save).Give(orders);
                return 0;
            }
            for (int turn = 1; turn <= 8; turn++)
            {
                // A decided battle counts as well, or a short one would run into the timeout. If
                // it ends in turn 3, the waits for 4 to 8 return at once, and their pictures are
                // still taken.
                visitor.Until($"Turn {turn} comes", () => scene.UnitStartCountTotal >= turn || scene.Battle?.GetQuestResult() != BattleCore.QuestResult.Pending);
                visitor.Frames(30);
                Save();
            }
            visitor.Until("The battle ends", () => !scene || scene.Battle?.GetQuestResult() != BattleCore.QuestResult.Pending);
            Save();
            // Only a battle won online is followed through its result and back home; any other
            // ends here.
            if (open && scene.Battle?.GetQuestResult() == BattleCore.QuestResult.Win) Leave(visitor, scene);
            Console.WriteLine($"{quest} ended after {scene.UnitStartCountTotal} turns: {scene.Battle?.GetQuestResult()}");
            return 0;
        }
        catch (TimeoutException e)
        {
            Save();
            Console.Error.WriteLine($"The battle got stuck in {scene.StateName}. {e.Message}");
            return 1;
        }
        catch (Exception e) when (e is ArgumentException or FormatException or IndexOutOfRangeException)
        {
            Console.Error.WriteLine($"This order can't be followed. {e.Message}");
            return 1;
        }
    }

    /// <summary>Gives the party others' places, with everything learnt: "SUZU HARKEN:BELLRINGER:5", where a job and a level may follow.</summary>
    private static void Dress(string[] people)
    {
        var player = GameManager.Instance.Player;
        var places = player.GetPartyCurrent().ToUnits().OfType<UnitData>().ToArray();
        // Names and places are paired until either runs out, so names beyond the party's size are
        // ignored. Each recruit takes over the UniqueID of the unit whose place it fills. "SUZU"
        // alone becomes UN_V2_SUZU with no job given and level 20.
        player.Deserialize([.. people.Zip(places, static (person, place) =>
        {
            string[] words = person.Split(':');
            return Sparring.Recruit((int)place.UniqueID, "UN_V2_" + words[0], words.Length > 1 ? "JB_" + words[1] : null, words.Length > 2 ? int.Parse(words[2]) : 20, 12, learned: true);
        })]);
    }

    private void Leave(Visitor visitor, SceneBattle scene)
    {
        QuestResult? result = null;
        // The wait's condition also stores what it finds, so result is set once the wait returns.
        visitor.Until("The result shows", () => (result = scene.BattleUI?.InChildren<QuestResult>()) is not null);
        visitor.Frames(120);
        Save();
        visitor.Until("Everything is counted", () => result!.OwaruButton!.GameObject.ActiveInHierarchy);
        visitor.Frames(60);
        Save();
        // This button isn't there after every battle, so it is tapped only if it can be.
        if (visitor.CanTap("Onward")) visitor.Tap("Onward");
        visitor.Tap("Next quest");
        visitor.Until("The battle is left", () => !scene);
        visitor.Until("Home opens", static () => HomeWindow.mInstance.Exists() && !GameUtility.IsScreenFading);
        visitor.Frames(120);
        Save();
    }

    private void Save()
    {
        // The first picture keeps the given name, later ones are numbered: "a.png", "a-2.png",
        // "a-3.png".
        string name = ++pictures == 1 ? file : Path.ChangeExtension(file, null) + $"-{pictures}.png";
        window.SavePicture(name);
        // The recording is written anew with each picture under one name, so a battle that gets
        // stuck still leaves what was recorded up to its last picture.
        if (SceneBattle.Instance.OrNull()?.Battle?.Recording is { } recording) File.WriteAllText(Path.ChangeExtension(file, "json"), recording.Write());
    }
}
