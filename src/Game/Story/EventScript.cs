using System.Collections;
using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>
/// A story scene: sequences of commands, each with the moment at which it may begin. A sequence plays once until the triggers are
/// reset, and everybody who loaded the script shares that memory.
/// </summary>
public partial class EventScript : DataAsset
{
    public const string EventScriptDir = "Events/";

    public string QuestID = "";
    public ScriptSequence[] mSequences = [new()];

    public delegate bool TestCondition(ScriptSequence sequence);

    public enum SkillTiming
    {
        BEFORE = 0,
        AFTER = 1,
        MAX = 2,
    }

    /// <summary>Loads a scene, plays it from its beginning and takes it down again.</summary>
    /// <param name="loaded">Runs before the first command.</param>
    /// <param name="auto">Whether lines go on by themselves. What the player chooses is kept there for the next scene.</param>
    /// <param name="beside">Runs while it plays.</param>
    public static IEnumerator Play(string name, IEnumerator? loaded = null, StrongBox<bool>? auto = null, Func<Sequence, IEnumerator>? beside = null)
    {
        var request = GameUtility.LoadResourceAsyncChecked<EventScript>(EventScriptDir + name);
        while (request is { isDone: false }) yield return null;
        if ((request?.asset as EventScript).OrNull() is not { } script) yield break;
        if (loaded is not null) yield return loaded;
        FadeController.Instance.ResetSceneFade(0);
        script.ResetTriggers(); // it may still be loaded from the last time, and remember that it has played
        if (script.OnStart() is not { } sequence) yield break;
        if (auto is { Value: true }) IsMessageAuto = true;
        if (beside is not null) yield return beside(sequence);
        while (sequence.IsPlaying) yield return null;
        auto?.Value = IsMessageAuto;
        Objects.Destroy(sequence.GameObject);
        yield return null;
    }

    public void ResetTriggers()
    {
        foreach (var sequence in mSequences) sequence.Triggered = false;
    }

    public void PrepareAssets() => AssetManager.PrepareAssets(EventScriptDir + Name);

    public void PrepareUnmanagedAssets() => AskForStreams(mSequences.SelectMany(static sequence => sequence.Actions));

    /// <summary>Starts the first sequence that hasn't played and passes the test, with copies of its commands.</summary>
    public Sequence? StartSequence(TestCondition test, bool is_auto_forward = true, int startOffset = 0)
    {
        if (Array.Find(mSequences, sequence => !sequence.Triggered && test(sequence)) is not { } found) return null;
        if (!IsMenuOpen) SetStage();
        found.Triggered = true;
        var running = new GameObject(Name).Add<Sequence>();
        (running.IsAutoForward, running.ParentSequence) = (is_auto_forward, found);
        running.Actions = [.. found.Actions.Skip(startOffset).Select(static template => Objects.Copy(template))];
        foreach (var (i, action) in running.Actions.Index()) (action.Sequence, action.NextAction) = (running, running.Actions.ElementAtOrDefault(i + 1));
        return running;
    }

    /// <summary>
    /// A window has stopped the battle. The canvas would lie over it and take every tap, while lines wait for the time that only closing the
    /// window gives back.
    /// </summary>
    private static bool IsMenuOpen => SceneBattle.Instance.OrNull()?.IsPause() == true;

    private static void SetStage()
    {
        CreateCanvas();
        CreateBackLogCanvas();
    }

    private static void AskForStreams(IEnumerable<EventAction> actions)
    {
        foreach (string path in actions.SelectMany(static action => action.GetUnManagedAssetListData() ?? [])) AssetDownloader.AddUnManagedData(path);
    }

    [Serializable]
    public class ScriptSequence
    {
        /// <summary>Whom the trigger is about; for some kinds a list, in which "pall" and "eall" mean a whole side.</summary>
        public string UnitName = "";
        public int Percentage;
        public int Turn;

        /// <summary>A cell, as "x,y".</summary>
        public string GridXY = "";

        /// <summary>Conditions such as "3-50-0,4-80-0": comparison, value, and whether that is a share or a number.</summary>
        public string RestHP = "";
        public int SkillTiming;

        /// <summary>A list of skills; "sall" means any.</summary>
        public string TargetSkill = "";

        /// <summary>A list of units; "other" means anybody but the user.</summary>
        public string TargetUnit = "";
        public bool IsFirstOnly;
        public int SkillElem;
        public int SkillCond = 1;
        public StartConditions Trigger;
        public List<EventAction> Actions = [];
        [NonSerialized] public bool Triggered;

        public enum StartConditions
        {
            Auto = 0,
            UnitStart = 1,
            HPBelowPercent = 2,
            Win = 3,
            TurnStart = 4,
            PostMapLoad = 5,
            UnitTurnStart = 6,
            UnitAppear = 7,
            UnitDead = 8,
            StandbyGrid = 9,
            RestHP = 10,
            UseSkill = 11,
            UnitWithdraw = 12,
            Lose = 13,
            RecvSkillElem = 14,
            RecvSkillCond = 15,
        }

        /// <summary>Music that begins in the middle of a battle stays for the rest of it.</summary>
        public bool IsSavePlayBgmID => Trigger is not (StartConditions.Auto or StartConditions.Win or StartConditions.PostMapLoad or StartConditions.Lose);
    }
}

/// <summary>A scene of standing portraits. What tells the runner so is the "2d" at the end of its name.</summary>
public class Event2dScript : EventScript;
