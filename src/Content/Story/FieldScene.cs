using System.Globalization;
using Health = VIDA.EventScript.cRestHP;
using When = VIDA.EventScript.ScriptSequence.StartConditions;

namespace Content.Story;

/// <summary>
/// A few words in the middle of a battle, the first time that it is fought. Its moment is "begin", "turn Clerk 1", "hurt Leftover 50",
/// "down Clerk" or, of somebody who comes late, "come Clerk". "turn 2", the party's second, and "won" come each time.
/// Directions: "look Clerk", "act Clerk MOTION", "face Clerk Sweeper", "head Clerk -30" (to the left), "shake", "music tense", "sound CUE"; and for somebody who only
/// drops by, "guest Suzu JOB 0,3", "walk Suzu 0,3 4,3" and "leave Suzu".
/// </summary>
internal class FieldScene : Scene
{
    private readonly HashSet<string> guests = [];

    public FieldScene(string quest, string[] moment) : base(quest + "_field", string.Join('_', [quest, .. moment]))
    {
        (Sequence.Trigger, Sequence.UnitName, Sequence.Turn) = moment switch
        {
            ["begin"] => (When.Auto, "", 0),
            ["turn", var turn] => (When.TurnStart, "", Number(turn)),
            ["turn", var name, var turn] => (When.UnitTurnStart, Cast.UnitOf(name), Number(turn)),
            ["hurt", var name, _] => (When.RestHP, Cast.UnitOf(name), 0),
            ["down", var name] => (When.UnitDead, Cast.UnitOf(name), 0),
            ["come", var name] => (When.UnitAppear, Cast.UnitOf(name), 0),
            ["won"] => (When.Win, "", 0),
            _ => throw new FormatException($"\"{string.Join(' ', moment)}\" is no moment of a battle."),
        };
        if (moment is ["hurt", _, var percent])
            Sequence.RestHP = EventScript.ConvToStringRestHP(new() { mCondLists = [new((int)Health.CompType.LESS_EQUAL, Number(percent), (int)Health.CalcType.SCALE)] });
        Sequence.IsFirstOnly = true;
        Add(new EventAction_EnableQuit());
    }

    /// <summary>For a scene that brings a field of its own.</summary>
    protected FieldScene(string script, string title) : base(script, title)
    {
    }

    public override void End() => Add(new EventAction_EndDialog(), new EventAction_DisableQuit(), new EventAction_WaitSeconds { WaitSeconds = 0.15f });

    protected override void Say(string name, string emotion, bool shouts, string text)
    {
        if (shouts) Add(new EventAction_CameraShake { Async = true });
        Add(new EventAction_Dialog2 { ActorID = name, UnitID = Cast.UnitOf(name), Emotion = Cast.FaceOf(emotion), TextID = text });
    }

    protected override bool Direct(string[] words) => words switch
    {
        ["look", var name] => Add(new EventAction_AdjustCameraPosition { ActorIDs = [Actor(name)] }),
        ["act", var name, var motion] => Add(
            new EventAction_PlayAnimation4 { ActorID = Actor(name), AnimationDataArray = [new() { Name = $"{name.ToLowerInvariant()}_{motion}" }, Idle] }),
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

    private static AnimationData Idle => new() { Type = AnimationData.AnimationTypes.Idle };

    private string Actor(string name) => guests.Contains(name) ? name : Cast.UnitOf(name);
}
