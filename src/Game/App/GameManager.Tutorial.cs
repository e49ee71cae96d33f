namespace VIDA;

// The steps that lead a new player, and what the player has learned.
public partial class GameManager
{
    private const long TutorialIsOver = 1;
    private const string LastOfOpening = "op0006exit", HomeStep = "Home_Ulmy", UnitsStep = "ShowStartTutorialUnitsDialog";
    private const string WelcomeFlag = "Welcome";
    private const string SummonMission = "CHALLENGE_01_07", LoginMission = "LOGIN_GLTUTOTIAL_01";

    private int mTutorialStep;

    public bool IsTutorial => (mPlayer.TutorialFlags & TutorialIsOver) == 0;

    /// <summary>Where the player is in the list of steps; its length when all are done.</summary>
    public int TutorialStep => mTutorialStep;

    private static List<string> Steps
    {
        get => GameSettings.Instance.Tutorial_Steps;
        set => GameSettings.Instance.Tutorial_Steps = value;
    }

    public string? GetNextTutorialStep() => mTutorialStep >= 0 && mTutorialStep < Steps.Count ? Steps[mTutorialStep] : null;

    public void CompleteTutorialStep()
    {
        SaveTutorialStepUlmy();
        mTutorialStep++;
    }

    /// <summary>Completes all steps before the named one, but never goes back.</summary>
    public void SetTutorialStep(string step)
    {
        string? next = GetNextTutorialStep();
        bool advancing = false;
        foreach (string one in Steps.Where(static s => !string.IsNullOrEmpty(s)).ToArray())
        {
            if (one == step) return;
            advancing = advancing || one == next;
            if (advancing) CompleteTutorialStep();
        }
    }

    /// <summary>The same, unless that is no step at all.</summary>
    public void ReachTutorialStep(string? step)
    {
        if (step is not null && Steps.Contains(step)) SetTutorialStep(step);
    }

    /// <summary>Remembers on this device that a part of the tutorial was reached.</summary>
    public void SaveTutorialStepUlmy()
    {
        string? milestone = GetNextTutorialStep() switch
        {
            "ShowDirectionSelect" => "BattleTutorial",
            LastOfOpening => "JPTutorial",
            "ShowHomeButtonFromUnits" => "UnitsTutorial",
            _ => null,
        };
        if (milestone is not null) PlayerPrefsUtility.SetInt(milestone, 1);
    }

    /// <summary>A new player on this device begins as the first one did.</summary>
    public static void ForgetTutorial()
    {
        Array.ForEach(["JPTutorial", "TUT_SKIP_FLAG"], PlayerPrefsUtility.DeleteKey);
        PlayerPrefsUtility.Save();
    }

    public bool BattleGuidanceComplete() => PlayerPrefsUtility.GetInt("BattleTutorial") != 0;

    /// <summary>Cuts the steps from the first up to, but without, the end.</summary>
    public void RemoveTutorialSteps(string first, string end)
    {
        bool cut = false;
        Steps = [.. Steps.Where(step =>
        {
            if (step == end) cut = false;
            else if (step == first) cut = true;
            return !cut;
        })];
    }

    public void RemoveBattleTutorial() => RemoveTutorialSteps("ShowGridMovement", "op0002exit");

    public void TutorialOverride() =>
        Steps = [HomeStep, "ShowStartTutorialDialog", "ShowBeginnerMansionButton", "ShowBeginnerMansion", "TutorialEnd"];

    /// <summary>Works out from what the player has done where the tutorial goes on after a restart.</summary>
    public void ResumeTutorialUlmy()
    {
        if (GetNextTutorialStep() is not ("ShowStartTutorialDialog" or HomeStep or "tutorial_start")) return;
        var firstQuest = mPlayer.AvailableQuests.FirstOrDefault(static quest => quest.iname == "QE_ST_NO_010001");
        if (firstQuest is not null && firstQuest.state != QuestStates.New && !IsDebugQuestClear)
        {
            SetTutorialStep("TutorialEnd");
            return;
        }
        if (PlayerPrefsUtility.GetInt("UnitsTutorial") != 0)
        {
            SetTutorialStep("ShowQuestButton");
            return;
        }
        if (mPlayer.Units?.Find(static unit => unit.UnitParam.iname == "UN_V2_RENN") is { } renn && GrownBy(renn) is { } next)
        {
            RemoveTutorialSteps("ShowJobEquipmentSlot", next);
            SetTutorialStep(UnitsStep);
            return;
        }
        if (IsRewarded(SummonMission))
        {
            SetTutorialStep(UnitsStep);
        }
        else if (mPlayer.GetNextFreeGachaCoinCoolDownSec() != 0 && WaitsForReward(SummonMission))
        {
            SetTutorialStep("ShowMissionDetailsButton");
        }
        else if (IsRewarded(LoginMission))
        {
            SetTutorialStep("ShowSummonButton");
        }
    }

    /// <summary>Works out the step from the quests that the player has cleared.</summary>
    public void UpdateTutorialStep()
    {
        var steps = Steps;
        mTutorialStep = steps.Count;
        int home = -1;
        for (int i = steps.Count - 1; i >= 0; i--)
        {
            if (string.IsNullOrEmpty(steps[i])) continue;
            if (FindQuest(steps[i]) is { state: QuestStates.Cleared }) break;
            mTutorialStep = i;
            if (steps[i] == HomeStep) home = i;
        }
        if (GetNextTutorialStep() == LastOfOpening && (PlayerPrefsUtility.GetInt("JPTutorial") != 0 || IsRewarded(LoginMission))) mTutorialStep = home;
        PassWhatIsOver();
    }

    /// <summary>A battle that was lost isn't fought again, no more than one that was won, and the first summon is made once.</summary>
    private void PassWhatIsOver()
    {
        if (IsTutorialFlagSet(WelcomeFlag)) SetTutorialStep(HomeStep);
        else if (Steps.Exists(step => FindQuest(step) is { state: QuestStates.Challenged })) SetTutorialStep(LastOfOpening);
    }

    public bool IsTutorialFlagSet(string flagName) => (mPlayer.TutorialFlags & GameSettings.Instance.CreateTutorialFlagMask(flagName)) != 0;

    public void UpdateTutorialFlags(string flagName) => UpdateTutorialFlags(GameSettings.Instance.CreateTutorialFlagMask(flagName));

    /// <summary>Notes what the player has learned, here and on the server.</summary>
    public void UpdateTutorialFlags(long flags)
    {
        long all = mPlayer.TutorialFlags | flags;
        if (all == mPlayer.TutorialFlags) return;
        mPlayer.TutorialFlags = all;
        if (Network.Mode != Network.EConnectMode.Offline) Network.RequestAPI(new ReqTutUpdate(all, OnTutorialFlagUpdate));
    }

    private void OnTutorialFlagUpdate(WWWResult www)
    {
        if (Network.IsError) FlowNode_Network.Retry();
        else Network.RemoveAPI();
    }

    /// <summary>What this unit has grown by already; its lesson needs no showing.</summary>
    private static string? GrownBy(UnitData unit) =>
        unit.AwakeLv > 0 ? "ShowEvolveButton"
        : unit.LearnAbilitys.FirstOrDefault()?.Rank > 1 ? "ShowLimitBreakButton"
        : unit.CurrentJob?.Equips.FirstOrDefault()?.UniqueID > 0 ? "ShowAbilityTab"
        : null;

    /// <summary>A switch for trying out later parts of the game.</summary>
    internal static bool IsDebugQuestClear => int.TryParse(FlowNode_Variable.Get("PLAYNEW_DEBUG_QUEST_CLEAR"), out int value) && value != 0;

    private bool IsRewarded(string mission) => StateOf(mission) is { } state && state.RewardedAt != DateTime.MinValue;

    private bool WaitsForReward(string mission) => StateOf(mission) is { IsCompleted: true } state && state.RewardedAt == DateTime.MinValue;

    private TrophyState? StateOf(string mission) =>
        mMasterParam.GetTrophy(mission) is { } trophy ? mPlayer.TrophyData.GetTrophyCounter(trophy) : null;
}
