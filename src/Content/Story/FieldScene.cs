using System.Globalization;
using Anchors = VIDA.EventDialogBubble.Anchors;
using Health = VIDA.EventScript.cRestHP;
using When = VIDA.EventScript.ScriptSequence.StartConditions;

namespace Content.Story;

/// <summary>
/// A few words in the middle of a battle, the first time that it is fought. Its moment is "ready", when the curtain rises, "begin", "turn Clerk 1", "hurt Leftover 50",
/// "down Clerk" or, of somebody who comes late, "come Clerk"; "uses Clerk", after the first skill, or "uses Clerk STAMP", before that one; "hit Clerk Water", by that element; "ails Clerk Blindness";
/// "rests Clerk 4,3", when a turn ends on that cell. The last four may also say "crew" or "foes". "turn 2", the party's second, "won" and "lost" come each time.
/// Directions: "look Clerk", "act Clerk MOTION", "face Clerk Sweeper", "head Clerk -30" (to the left), "shake", "music tense", "sound CUE"; and for somebody who only
/// drops by, "guest Suzu JOB 0,3", "walk Suzu 0,3 4,3" and "leave Suzu".
/// </summary>
internal class FieldScene : Scene
{
    private readonly HashSet<string> guests = [];

    // Words lie where they hide the fewest faces.
    private Anchors words = Anchors.BottomCenter;

    public FieldScene(string quest, string[] moment) : base(quest + "_field", string.Join('_', [quest, .. moment]).Replace(',', '_'))
    {
        Sequence = moment switch
        {
            ["ready"] => new() { Trigger = When.PostMapLoad },
            ["begin"] => new() { Trigger = When.Auto },
            ["turn", var turn] => new() { Trigger = When.TurnStart, Turn = Number(turn) },
            ["turn", var name, var turn] => new() { Trigger = When.UnitTurnStart, UnitName = Cast.UnitOf(name), Turn = Number(turn) },
            ["hurt", var name, var percent] => new() { Trigger = When.RestHP, UnitName = Cast.UnitOf(name), RestHP = AtMost(Number(percent)) },
            ["down", var name] => new() { Trigger = When.UnitDead, UnitName = Cast.UnitOf(name) },
            ["come", var name] => new() { Trigger = When.UnitAppear, UnitName = Cast.UnitOf(name) },
            ["uses", var name] => new()
            {
                Trigger = When.UseSkill, UnitName = Whom(name), TargetSkill = "sall", TargetUnit = "pall,eall", SkillTiming = (int)EventScript.SkillTiming.AFTER,
            },
            ["uses", var name, var skill] => new()
            {
                Trigger = When.UseSkill, UnitName = Whom(name), TargetSkill = $"SK_{name.ToUpperInvariant()}_{skill}", TargetUnit = "pall,eall", SkillTiming = (int)EventScript.SkillTiming.BEFORE,
            },
            ["hit", var name, var element] => new() { Trigger = When.RecvSkillElem, UnitName = Whom(name), SkillElem = (int)Enum.Parse<EElement>(element) },
            ["ails", var name, var ailment] => new() { Trigger = When.RecvSkillCond, UnitName = Whom(name), SkillCond = (int)Enum.Parse<EUnitCondition>(ailment) },
            ["rests", var name, var cell] => new() { Trigger = When.StandbyGrid, UnitName = Whom(name), GridXY = EventScript.ConvToStringGrid(Cell(cell)) },
            ["won"] => new() { Trigger = When.Win },
            ["lost"] => new() { Trigger = When.Lose },
            _ => throw new FormatException($"\"{string.Join(' ', moment)}\" is no moment of a battle."),
        };
        Sequence.IsFirstOnly = true;
        if (moment is ["ready"]) Add(new EventAction_FadeScreen { FadeTime = 0.8f });
        if (moment is ["ready"] or ["begin"]) Add(new EventAction_EnableQuit()); // a remark in the middle of a fight is over too soon for buttons
    }

    /// <summary>For a scene that brings a field of its own.</summary>
    protected FieldScene(string script, string title) : base(script, title)
    {
    }

    public override void End() => Add(new EventAction_EndDialog(), new EventAction_DisableQuit(), new EventAction_WaitSeconds { WaitSeconds = 0.15f });

    protected override void Say(string name, string emotion, bool shouts, string text)
    {
        if (shouts) Add(new EventAction_CameraShake { Async = true });
        Add(new EventAction_Dialog2 { ActorID = name, UnitID = Cast.UnitOf(name), Emotion = Cast.FaceOf(emotion), TextID = text, Position = words });
    }

    protected override bool Direct(string[] words) => words switch
    {
        ["look", var name] => Look(name),
        ["act", var name, var motion] => Add(
            new EventAction_PlayAnimation4 { ActorID = Actor(name), AnimationDataArray = [Commands.Motion($"{name.ToLowerInvariant()}_{motion}"), Idle] }),
        ["face", var name, var other] => Add(
            new EventAction_LookAt2 { TargetID = Actor(name), LookAt = EventAction_LookAt2.LookAtTypes.GameObject, LookAtID = Actor(other), Time = 0.25f }),
        ["head", var name, var degrees] => Add(new EventAction_RotateHead { TargetID = Actor(name), RotateY = Number(degrees), Time = 0.3f, Async = true }),
        ["shake"] => Add(new EventAction_CameraShake { Duration = 0.7f }),
        ["guest", var name, var job, var cell] => guests.Add(name) && Add(
            new EventAction_SpawnActorWithAnime { ActorID = name, UnitID = Cast.UnitOf(name), JobID = "JB_" + job, Position = Middle(Cell(cell)), m_AnimeType = AnimationData.AnimationTypes.Idle }),
        ["walk", var name, .. var cells] => Add(new EventAction_EndDialog(), new EventAction_MoveActor { ActorID = Actor(name), mPoints = [.. cells.Select(Cell)] }),
        ["leave", var name] => Add(new EventAction_DestroyActor { ActorID = Actor(name) }),
        _ => false,
    };

    protected static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    protected static IntVector2 Cell(string text) => EventScript.ConvToIntVector2Grid(text);

    protected static Vector3 Middle(IntVector2 cell) => new(cell.x + 0.5f, 0, cell.y + 0.5f);

    private static string AtMost(int percent) =>
        EventScript.ConvToStringRestHP(new() { mCondLists = [new((int)Health.CompType.LESS_EQUAL, percent, (int)Health.CalcType.SCALE)] });

    private static string Whom(string name) => name switch { "crew" => "pall", "foes" => "eall", _ => Cast.UnitOf(name) };

    /// <summary>Whoever is looked at stands in the middle of the picture, with the crew below. Only giants reach up to the words above.</summary>
    private bool Look(string name)
    {
        bool isGiant = Tables.Sheet.Read("Monsters").Rows.Exists(row => row["id"] == name.ToUpperInvariant() && row["size"] != "1");
        words = isGiant ? Anchors.BottomCenter : Anchors.TopLeft;
        return Add(new EventAction_AdjustCameraPosition { ActorIDs = [Actor(name)] });
    }

    private static AnimationData Idle => new() { Type = AnimationData.AnimationTypes.Idle };

    private string Actor(string name) => guests.Contains(name) ? name : Cast.UnitOf(name);
}
