using Filter = VIDA.Event2dAction_Filter.FilterType;

namespace Content.Story;

/// <summary>
/// Portraits in front of the quest's place. Directions: "left Renn Pell" and "right Clerk" say who stands there from now on, the outer one
/// first; "caption WORDS", "shake", "flash", "pause", "place QUEST", "memory" and "present", "film NAME", "music calm", "sound CUE".
/// </summary>
internal sealed class PortraitScene : Scene
{
    private const float Slide = 0.45f, Outside = 1.7f;

    /// <summary>Who stands on the left (-1) and on the right (1).</summary>
    private readonly Dictionary<int, string[]> sides = new() { [-1] = [], [1] = [] };

    /// <summary>The side that each was last seen on.</summary>
    private readonly Dictionary<string, int> seen = [];

    public PortraitScene(string quest, string moment) : base($"{quest}_{moment}_2d", $"{quest}_{moment}") =>
        Add(Backdrop(quest), new EventAction_BGM { BGM = "BGM_0002" }, new Event2dAction_QuitEnable(), new Event2dAction_Setup());

    private static AnimationCurve Braking => new(new(0, 0, 2.4f, 2.4f), new(1, 1, 0, 0));

    // The music goes on until the battle or the result brings its own: loading in silence feels like a fault.
    public override void End() => Add(
        new Event2dAction_QuitDisable(), new Event2dAction_EndDialog(),
        new EventAction_FadeScreen { FadeOut = true, FadeTime = 0.6f }, new Event2dAction_Filter());

    protected override void Say(string name, string emotion, bool shouts, string text) => Add(new Event2dAction_Dialog3
    {
        CharaID = name, UnitID = Cast.UnitOf(name), Emotion = emotion, TextID = text, Duration = shouts ? 0.4f : 0, AmplitudeX = 0.012f, AmplitudeY = 0.06f,
    });

    protected override bool Direct(string[] words) => words switch
    {
        ["left", .. var names] => Stand(-1, names),
        ["right", .. var names] => Stand(1, names),
        ["caption", .. var text] => Add(
            new Event2dAction_EndDialog2(),
            new Event2dAction_Telop { TextID = Keep(string.Join(' ', text)), TextPosition = Event2dAction_Telop.TextPositionTypes.Center },
            new Event2dAction_EndTelop()),
        ["shake"] => Add(new Event2dAction_CameraShake { Duration = 0.6f, Amplitude = 14 }),
        ["flash"] => Add(Fade(true, 0.1f, white: true), Fade(false, 0.6f, white: true)),
        ["pause"] => Add(new Event2dAction_EndDialog2(), new Event2dAction_WaitSeconds { WaitSeconds = 0.7f }),
        ["place", var quest] => Between(Backdrop(quest.ToLowerInvariant())),
        ["memory"] => Between(new Event2dAction_Filter { filter = Filter.Sepia }),
        ["present"] => Between(new Event2dAction_Filter()),
        ["film", var name] => Open(new EventAction_BGM(), new EventAction_Movie { Filename = name }),
        _ => false,
    };

    private static Event2dAction_SetBackground2 Backdrop(string quest) => new() { Background = Ref.To<Texture2D>("Story/Places/" + GroundOf(quest)) };

    private static string GroundOf(string quest) =>
        Tables.World.FieldQuests.FirstOrDefault(row => row["iname"].Equals(quest, StringComparison.OrdinalIgnoreCase))?["ground"] ??
        Tables.Sheet.Read("Scenes").Rows.Find(row => row["iname"].Equals(quest, StringComparison.OrdinalIgnoreCase))?["after"].ToLowerInvariant() ?? quest;

    private static Event2dAction_FadeScreen Fade(bool away, float seconds, bool white = false) => new() { FadeOut = away, FadeTime = seconds, ChangeColor = white };

    private static Event2dAction_OperateStandChara Place(string name, float x) => new() { CharaIDs = [name], MoveTo = new(x, 0) };

    private static Event2dAction_OperateStandChara Move(string name, float x, bool turn = false) =>
        new() { CharaIDs = [name], MoveTo = new(x, 0), MoveTime = Slide, MoveCurve = Braking, Flip = turn, Async = true };

    private bool Between(EventAction change) => Add(new Event2dAction_EndDialog2(), Fade(true, 0.4f), change, Fade(false, 0.4f));

    /// <summary>Puts something before the scene.</summary>
    private bool Open(params EventAction[] actions)
    {
        Sequence.Actions.InsertRange(0, [new EventAction_FadeScreen { FadeTime = 0 }, .. actions, new EventAction_FadeScreen { FadeOut = true, FadeTime = 0 }]);
        return true;
    }

    // Portraits are drawn looking to the right.
    private bool Stand(int side, string[] names)
    {
        if (names.Length > 2) throw new FormatException("There is room for two on a side.");
        Add(new Event2dAction_EndDialog2 { Async = true });
        foreach (string gone in sides[side].Except(names)) Add(Move(gone, side * Outside));
        foreach (var (i, name) in names.Index())
        {
            if (!sides[side].Contains(name) && !sides[-side].Contains(name))
                Add(new Event2dAction_StandChara3 { CharaID = name, StandTemplate = Cast.PortraitOf(name) }, Place(name, side * Outside));
            Add(Move(name, side * (names.Length == 1 ? 0.5f : i == 0 ? 0.71f : 0.27f), turn: seen.GetValueOrDefault(name, -1) != side));
            seen[name] = side;
        }
        (sides[side], sides[-side]) = (names, [.. sides[-side].Except(names)]);
        return Add(new EventAction_WaitAsyncActions());
    }
}
