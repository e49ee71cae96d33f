using System.Collections;

namespace VIDA;

/// <summary>A command about one figure, which may bring clips of its own for it.</summary>
public abstract class ActorAction : EventAction
{
    /// <summary>The unit of a figure in the battle, or the name that the script gave one.</summary>
    public string ActorID = "";

    private const string DEMO_PATH = "Demo/", MOVIE_PATH = "Movies/";

    private readonly List<(TacticsUnitController Figure, string Id)> clips = [];

    public enum PREFIX_PATH
    {
        Demo = 0,
        Movie = 1,
        Default = 2,
    }

    public override bool IsPreloadAssets => true;

    protected virtual TacticsUnitController? Actor => FindActor(ActorID)?.Get<TacticsUnitController>();

    /// <summary>Only by the name that it bears in this scene, so that a guest isn't taken for the unit that fights here as well.</summary>
    protected TacticsUnitController? Named => ActorID == "" ? null : TacticsUnitController.FindByUniqueName(ActorID);

    public static string PathOf(PREFIX_PATH folder, string clip) =>
        folder switch { PREFIX_PATH.Demo => DEMO_PATH, PREFIX_PATH.Movie => MOVIE_PATH, _ => "" } + "CHM/" + clip;

    protected IEnumerator LoadClip(AnimationData? motion)
    {
        if (motion is not { Type: AnimationData.AnimationTypes.Custom, Name: not "" }) yield break;
        if (Actor is not { } actor)
        {
            EngineLog.Error($"Actor '{ActorID}' not found.");
            yield break;
        }
        clips.Add((actor, motion.Id = $"tmp_{Guid.NewGuid():N}"));
        actor.LoadAnimationAsync(motion.Id, PathOf(motion.Path, motion.Name));
        while (actor.IsLoading) yield return null;
    }

    protected override void OnDestroy()
    {
        foreach (var (figure, id) in clips) figure.OrNull()?.UnloadAnimation(id);
    }
}

/// <summary>One motion of an actor.</summary>
[Serializable]
public class AnimationData
{
    public AnimationTypes Type;
    public string Name = "";
    public ActorAction.PREFIX_PATH Path;

    /// <summary>Seconds before it begins, and over which it blends in.</summary>
    public float Delay, Interp = 0.1f;
    public bool Loop;

    /// <summary>The actor stays where the motion took its body, and faces as it did there.</summary>
    public bool ApplyRootBoneAtEnd;
    [NonSerialized] public string Id = "";

    public enum AnimationTypes
    {
        Custom = 0,
        Idle = 1,
    }

    public void Play(TacticsUnitController actor, bool atOnce = false)
    {
        if (Type == AnimationTypes.Idle) actor.PlayIdle(atOnce ? -1 : 0);
        if (Id == "") return;
        actor.RootMotionMode = AnimationPlayer.RootMotionModes.Velocity;
        actor.PlayAnimation(Id, Loop, atOnce ? -1 : Interp);
        if (atOnce) actor.SkipToAnimationEnd();
    }

    public bool IsOver(TacticsUnitController actor) => Id == "" || actor.GetRemainingTime(Id) <= 0;

    public void Settle(TacticsUnitController actor)
    {
        if (!ApplyRootBoneAtEnd || Loop || GameUtility.findChildRecursively(actor.Transform, actor.RootMotionBoneName) is not { } bone) return;
        actor.StopAnimation(Id);
        var (place, heading) = (bone.Position, Angles.OfRotation(bone.Rotation).Y);
        (actor.Transform.Position, actor.Transform.Rotation) = (place with { Y = actor.Transform.Position.Y }, Angles.Euler(0, heading, 0));
        (bone.LocalPosition, bone.LocalRotation) = (bone.LocalPosition with { X = 0, Z = 0 }, Quaternion.Identity);
    }
}

/// <summary>Plays motions one after the other, until one is to stand idle. One that loops counts as over at once.</summary>
public abstract class MotionAction : ActorAction
{
    public bool Async;

    private int index;
    private float waited;
    private bool playing;

    protected abstract AnimationData[] Motions { get; }

    public override IEnumerator PreloadAssets()
    {
        foreach (var motion in Motions) yield return LoadClip(motion);
    }

    public override void Update()
    {
        if (Actor is not { } actor || Motions.ElementAtOrDefault(index) is not { } motion)
        {
            End(Async);
        }
        else if (!playing)
        {
            playing = (waited += Clock.Delta) >= motion.Delay;
            if (!playing) return;
            motion.Play(actor);
            if (motion.Type == AnimationData.AnimationTypes.Idle) End(Async);
        }
        else if (motion.IsOver(actor))
        {
            motion.Settle(actor);
            (index, waited, playing) = (index + 1, 0, false);
        }
    }

    public override void GoToEndState()
    {
        if (Actor is { } actor) Motions.LastOrDefault()?.Play(actor, atOnce: true);
    }

    protected override void OnActivate() => Release(Async);
}

public class EventAction_PlayAnimation3 : MotionAction
{
    public PREFIX_PATH Path;
    public string AnimationName = "";
    public AnimationData.AnimationTypes AnimationType;
    public float Delay, Interp = 0.1f;
    public bool Loop, ApplyRootBoneAtEnd;

    protected override AnimationData[] Motions => field ??=
    [
        new() { Type = AnimationType, Name = AnimationName, Path = Path, Delay = Delay, Interp = Interp, Loop = Loop, ApplyRootBoneAtEnd = ApplyRootBoneAtEnd },
    ];
}

public class EventAction_PlayAnimation4 : MotionAction
{
    public AnimationData[] AnimationDataArray = [];

    protected override AnimationData[] Motions => AnimationDataArray;
}
