using System.Globalization;
using System.Text.RegularExpressions;
using VIDA;
using Vrn.Network.Encoding;

namespace Tessaril;

// The verbs of a script. Things are called by their object's name or by their text; points count from the upper left, as in pictures.
internal sealed partial class Visit
{
    private const int HeldFrames = 45, LongestBattle = 30 * 60 * 15;

    private void Step(string verb, string what)
    {
        switch (verb)
        {
            case "tap": Act(() => visitor.Tap(what)); break;
            case "refused": Refused(what); break;
            case "unpaid": Unpaid(what); break; // the same, and nothing may be taken
            case "elsewhere": Elsewhere(what.Split(' ', 2)); break; // the player asks the server for that on another device
            case "agree": Agree(what.Split("; ")); break; // these rooms and the server, on what the player has done
            case "usurp": SignInElsewhere(); break; // the player goes on there
            case "hold": Act(() => visitor.Tap(visitor.Reach(what), HeldFrames)); break;
            case "maybe": Act(() => TapIfThere(what)); break;
            case "leave": if (Visitor.Sees(what)) Act(Back); break; // the window with these words, where chance decides whether it is open
            case "at": Act(() => visitor.Tap(Point(what, 0))); break;
            case "peek": visitor.Hold(Point(what, 0), () => Peek(what.Split(' ', 3)[2])); break; // at words that show only as long as one holds the place
            case "cell": Act(() => visitor.Tap(BattleOrders.OnScreen(Cell(Number(what, 0), Number(what, 1))))); break;
            case "drag": Act(() => Drag(what)); break; // something by so many points, to the right and down
            case "back": Act(Back); break;
            case "type": visitor.Type(what); break;
            case "key": visitor.Press(Enum.Parse<EditKey>(what)); break;
            case "see": visitor.Until($"See {what}", () => Visitor.Sees(what)); break;
            case "gone": visitor.Until($"{what} is gone", () => !Visitor.Sees(what)); break;
            case "marked" or "unmarked": AwaitSign(what, verb == "marked"); break;
            case "wait": visitor.Frames(Number(what, 0)); break;
            case "picture": Picture(what); break;
            case "film": Film(Number(what, 0), what.Split(' ', 2).ElementAtOrDefault(1)); break; // of what a tap on that does
            case "auto": LeaveToMachine(); break;
            case "watch": visitor.Passes = []; break;
            case "amid": moment = (what.Split(' ')[0], what.Split(' ')[1], Number(what, 2)); break; // from here on, so many frames after a battle left to the machine has come to such a state
            case "await": Await($"See {what}", () => HomeWindow.Current is not { IsSceneChanging: true } && Visitor.Sees(what)); break;
            case "lapse": Await($"{what} is gone", () => !Visitor.Sees(what)); break;
            case "keep": Keep(what.Split(", until ")); break;
            case "linger": Linger(); break;
            case "meet": Meet(); break;
            case "arrive": Arrive(); break;
            case "follow": UrlScheme.Instance.ParamString = Meet().Split(' ')[^1]; break; // the link that the partner has copied
            case "receive": Application.Clipboard = Meet(); break; // all of that message, to paste it
            case "paste": UrlScheme.Instance.ParamString = Application.Clipboard.Split(' ')[^1]; break; // the player's own
            case "network": SocialLogin.Service = new SocialPage(); break; // players may sign in through one from here on
            case "hosted": Host(Enum.Parse<Hosting>(what)); break; // from here on, rooms are as they are on such a server
            case "lack": Lack(what); break; // what was downloaded into that folder
            case "drop": PhotonManager.Instance.Disconnect(); break;
            case "aside": Act(() => GameLoop.Pause(true)); break; // the window is put away
            case "resume": GameLoop.Pause(false); break; // what that does may pass at once, so the next step looks on from its first frame
            case "outlast": Outlast(what); break;
            case "clock": Calendar.Stands = what == "stands"; break; // or runs
            case "later": Later(hours: Number(what, 0)); break;
            case "return": Return(hours: Number(what, 0)); break;
            case "close": server.Options.BlockedFeatures = what.Split(',', StringSplitOptions.RemoveEmptyEntries); break; // the menders close just these features
            case "notice": server.Options.Maintenance = what == "" ? null : what; break; // the whole server is closed with these words, or opens again
            case "title": FlowNode_LoadScene.LoadBootScene(); Act(() => Await("The title opens", static () => SceneManager.ActiveScene == "Title")); break;
            case "sign": SignIn(named: true); break; // in, from the title
            case "interrupt": Interrupt(what); break;
            case "link": UrlScheme.Instance.ParamString = FlowNode_OnUrlSchemeLaunch.LinkFor(what); break; // the player follows one, with these pairs
            case "day": Return(hours: 24 * Enumerable.Range(0, 62).First(days => VIDA.TimeManager.ServerTime.AddDays(days).Day == Number(what, 0))); break; // of a month
            case "hour": Return(hours: (Number(what, 0) - VIDA.TimeManager.ServerTime.Hour + 24) % 24); break; // when the server's clock next shows that hour
            case "roam": Roam(Number(what, 0), Number(what, 1)); break; // so many steps, with that seed
            case "fight": Fight(Number(what, 0), Number(what, 1)); break; // a battle by hand, in the same way
            case "quest": SamplePlayer.SetOut(what); break; // begins that one at once
            default: throw new ArgumentException($"Nobody knows how to {verb}.");
        }
    }

    private void Drag(string what)
    {
        int by = what.LastIndexOf(' ', what.LastIndexOf(' ') - 1);
        var from = visitor.Reach(what[..by]);
        visitor.Drag(from, from + new Vector2(Number(what[(by + 1)..], 0), -Number(what[(by + 1)..], 1)));
    }

    /// <summary>Does something, and lets the screen answer.</summary>
    private void Act(Action action)
    {
        action();
        Settle();
    }

    /// <summary>Taps something to which the server must say no, at once or later, which the game logs as an error; or goes "back" to where it says so.</summary>
    private void Refused(string name)
    {
        Act(name == "back" ? Back : () => visitor.Tap(name));
        if (ForgetRefusals() > 0 || !Application.IsDebugBuild) return; // a release build logs no such thing
        Await($"{name} is refused", static () => false); // it ends with the first error
        ForgetRefusals();
    }

    /// <summary>Taps something that no longer is what its window says.</summary>
    private void Unpaid(string name)
    {
        GameManager.Instance.Player.UpdateStamina();
        var before = Purse();
        Act(() => visitor.Tap(name));
        ForgetRefusals();
        if (Purse() is var after && after != before) errors.Add($"{name} has turned {before} into {after}.");

        static (int Gems, int Gold, int Stamina, int Things) Purse() =>
            GameManager.Instance.Player is var player ? (player.Coin, player.Gold, player.Stamina, player.Items.Sum(static item => item.NumNonCap)) : default;
    }

    private int ForgetRefusals()
    {
        string[] refusals = ["NetworkError: {", "NetworkError: \n"]; // a packed answer has no text
        return errors.RemoveAll(error => Array.Exists(refusals, refusal => error.Contains(refusal, StringComparison.Ordinal)));
    }

    /// <summary>This game learns nothing of the answer. An item's name behind an @ stands for all that the player has of it.</summary>
    private void Elsewhere(string[] request) => Act(() => VIDA.Network.RequestAPI(new ReqCustomApi(request[0], Regex.Replace(request.ElementAtOrDefault(1) ?? "", @"@(\w+)", AllOf), _ =>
    {
        if (VIDA.Network.IsError) errors.Add($"{request[0]} was refused: {VIDA.Network.ErrorText}");
        VIDA.Network.RemoveAPI();
        VIDA.Network.ResetError();
    }, EncodingTypes.ESerializeCompressMethod.JSON)));

    private static string AllOf(Match name) => GameManager.Instance.Player.FindItemDataByItemID(name.Groups[1].Value) is { } item
        ? $$"""{"iid":{{item.UniqueID}},"num":{{item.Num}}}"""
        : throw new ArgumentException($"The player has no {name.Groups[1].Value}.");

    private void Peek(string words)
    {
        Step("see", words);
        Save("peek");
    }

    private static void LeaveToMachine()
    {
        GameUtility.Config_UseAutoPlay.Value = GameUtility.Config_UseAutoPlayMulti.Value = GameUtility.Config_UseAutoPlayVS.Value = GameUtility.Config_UseAutoPlayRM.Value = GameUtility.Config_UseAutoPlayDraft.Value = true;
        if (SceneBattle.Instance.OrNull()?.Battle is { } battle) battle.RequestAutoBattle = true;
    }

    /// <summary>Taps the first again and again, or several of them in turn, until the second shows. That may come long after a tap, and the next one would send it away.</summary>
    private void Keep(string[] words) => Await($"See {words[1]}", () =>
    {
        if (Visitor.Sees(words[1])) return true;
        foreach (string name in words[0].Split(", ")) Act(() => TapIfThere(name));
        return false;
    });

    private void Film(int length, string? tapped)
    {
        if (tapped is not null) visitor.Tap(tapped);
        visitor.Film(length, () => Save("film"));
    }

    private void TapIfThere(string name)
    {
        if (visitor.CanTap(name)) visitor.Tap(name);
    }

    /// <summary>Waits as long as a battle may take, until that shows.</summary>
    private void Outlast(string words)
    {
        var before = (visitor.Patience, visitor.Breath);
        (visitor.Patience, visitor.Breath) = (LongestBattle, 0);
        try
        {
            visitor.Until($"See {words}", () =>
            {
                Interfere();
                return errors.Count > 0 || Clock.Frame % 5 == 0 && Visitor.Sees(words); // often enough to read a line before the visitor taps it away
            });
        }
        catch (TimeoutException e) when (SceneBattle.Instance.OrNull() is { } scene)
        {
            throw new TimeoutException($"{e.Message} The battle is in {scene.StateName}{(scene.IsPause() ? ", stopped" : "")}, after {string.Join(" > ", trail)}.");
        }
        (visitor.Patience, visitor.Breath) = before;
    }

    private void Host(Hosting by) => (VIDA.Network.Hosting, server.Options.IsPrivate) = (by, by == Hosting.Alone);

    private static VIDA.Calendar Calendar => (VIDA.Calendar)VIDA.TimeManager.Device;

    private static void Lack(string folder) =>
        AssetDownloader.DestroyAssets([.. AssetManager.AssetList.Assets.Where(item => item.Path.StartsWith(folder + "/", StringComparison.Ordinal))]);

    /// <summary>So many hours pass while the player is away from the screen.</summary>
    private static void Later(int hours)
    {
        Calendar.Ahead += TimeSpan.FromHours(hours);
        VIDA.Network.ServerTime += hours * 3600; // the client reckons from the last answer
    }

    /// <summary>Leaves the game and signs in again so many hours later.</summary>
    private void Return(int hours)
    {
        Calendar.Ahead += TimeSpan.FromHours(hours);
        FlowNode_LoadScene.LoadBootScene();
        SignIn(named: true);
    }

    /// <summary>Leaves the game in the middle of a battle, and gives that answer when the next sign-in asks whether to go on.</summary>
    private void Interrupt(string answer)
    {
        FlowNode_LoadScene.LoadBootScene();
        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
        visitor.Tap("Begin");
        visitor.Until("The battle is remembered", static () => Visitor.Sees("still going on"));
        Act(() => visitor.Tap(answer));
        if (answer == "Cancel") ArriveHome();
    }

    /// <summary>On the ground of a battle, or on that on which somebody is placed before one.</summary>
    private static Vector3 Cell(int x, int y) => SceneBattle.Instance.OrNull()?.CalcGridCenter(x, y) ?? GameUtility.RaycastGround(new Vector2(x + 0.5f, y + 0.5f));

    private static int Number(string numbers, int index) => int.Parse(numbers.Split(' ')[index], CultureInfo.InvariantCulture);

    private static Vector2 Point(string numbers, int index) => new(Number(numbers, 2 * index), Viewport.Height - Number(numbers, 2 * index + 1));
}
