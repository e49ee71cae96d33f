/*
 * Runs the windows around a chosen node of the guild war and the result screen of a battle there.
 * GvGNodeWindow lists the guards by page: a turn changes CurrentPage and fires PIN_PAGE, and the
 * page is drawn when SetupDefenseParties gets its data. GvGNodeInfo adds the node's facts and
 * rechecks each frame whether the player may declare or attack. GvGPartyWindow checks the chosen
 * units and leaves them in the war's EditPartyIds. GvGPartyContent draws one party, for the guard
 * list as well as for GvGBattleResult.
 */
namespace VIDA;

/// <summary>A party with what its units have left.</summary>
public class GvGPartyContent : Component
{
    public Label PlayerNameText, BeatNumText;
    public GameObject UnitSlotTemplate;

    /// <summary>What a party has left of its strength after the battles that it has won.</summary>
    public Slider StaminaSlider;
    public Button? BattleButton;

    public GvGParty Party { get; private set; }

    /// <param name="hp">What each unit has left, where that isn't what the party says.</param>
    public void Setup(GvGParty party, List<int>? hp = null)
    {
        Party = party;
        (PlayerNameText.Text, BeatNumText.Text) = (party.PlayerName, LocalizedText.Get("sys.GVG_TEXT_BEATNUM", party.WinNum));
        // The manager's selected node comes first; without a manager, the node id in GlobalVars is
        // used. An unknown node gives 0, which the next line turns into a full bar.
        int most = GvGNodeParam.GetNode(GvGManager.Instance?.SelectNodeId ?? GlobalVars.GvGNodeId)?.ConsecutiveDebuffMax ?? 0;
        // Wins past the limit count as the limit, which keeps the bar from going below 0: with a
        // limit of 5, 2 wins give 0.6 and 7 wins give 0.
        StaminaSlider.Value = most == 0 ? 1 : 1 - (float)Math.Min(party.WinNum, most) / most;
        // A list passed as hp replaces the units' own HP by position; a unit past its end gets 0,
        // not its own HP.
        UnitSlotTemplate.Repeat(party.Units.Select((unit, i) => (unit, Left: hp?.ElementAtOrDefault(i) ?? unit.HP)), static (slot, member) =>
        {
            DataSource.Bind<UnitData>(slot, member.unit);
            // A negative value draws a full bar. Otherwise the cast keeps the fraction, so 50 of
            // 200 gives 0.25.
            slot.AllInChildren<Slider>(inactive: true).Last().Value = member.Left < 0 ? 1 : (float)member.Left / member.unit.Status.param.hp;
        });
    }
}

/// <summary>A window about the chosen place and its guards. While one is open, the map stands still.</summary>
[Pin(PIN_PAGE, "Page turned", PinTypes.Output, 110)]
public abstract class GvGNodeWindow : GvGScreen
{
    public const int PIN_PAGE = 110;

    private static GvGNodeWindow? mOpen;

    public Label NodeNameText, PageText, EnemyTotalBeatNumText;
    public GameObject PartyTemplate, Unguarded, Pager;
    public Button PageNextButton, PagePrevButton;

    public static bool IsAnyOpen => mOpen.OrNull() is not null;

    public int CurrentPage { get; private set; } = 1;

    protected List<GameObject> PartyList { get; private set; } = [];
    protected int Guards { get; private set; }

    /// <summary>
    /// Starts at 1 so that Turn has a valid range to clamp to before the first guards arrive.
    /// </summary>
    private int mTotalPage = 1;

    public void NextPage() => Turn(1);

    public void PrevPage() => Turn(-1);

    /// <summary>One page of the guards; the count is of all parties that they have beaten today.</summary>
    public virtual void SetupDefenseParties(JSON_GvGParty[]? parties, int totalPage, int totalBeatNum)
    {
        (Guards, mTotalPage) = (parties?.Length ?? 0, totalPage);
        EnemyTotalBeatNumText.Text = totalBeatNum == 0 ? "" : LocalizedText.Get("sys.GVG_TEXT_ENEMYTOTALBEATNUM", totalBeatNum);
        Pager.SetActive(totalPage > 1);
        PageText.Text = $"{CurrentPage} / {totalPage}";
        (PageNextButton.Interactable, PagePrevButton.Interactable) = (CurrentPage < totalPage, CurrentPage > 1);
        Unguarded.SetActive(Guards == 0);
        PartyList = PartyTemplate.Repeat(parties, static (row, json) => row.Get<GvGPartyContent>()!.Setup(GvGParty.From(json)));
    }

    /// <summary>
    /// An override must call this, or IsAnyOpen doesn't learn of the window and the name stays
    /// unset.
    /// </summary>
    protected override void Start() => (mOpen, NodeNameText.Text) = (this, War.SelectedNode.NodeParam.Name);

    private void Turn(int by)
    {
        // The page moves before the pin fires, so a listener reads the new number. Going on from
        // page 3 of 3 stays at 3 but still fires.
        CurrentPage = Math.Clamp(CurrentPage + by, 1, mTotalPage);
        Fire(PIN_PAGE);
    }
}

/// <summary>Who holds a place, what it is worth, and what the player can do about it.</summary>
public class GvGNodeInfo : GvGNodeWindow
{
    public Label Holder, Attacker, OccupyDay, OccupyPoint, OccupyHalfPoint, Advice, WaitText;
    public GameObject RewardItem, DeclareButton, AttackButton, DefenseSetButton;

    public override void SetupDefenseParties(JSON_GvGParty[]? parties, int totalPage, int totalBeatNum)
    {
        base.SetupDefenseParties(parties, totalPage, totalBeatNum);
        // Needs an own node with room for another party, say 4 of 5, in a war that isn't finished.
        // Update doesn't recheck this, so the button changes when guard data arrives.
        DefenseSetButton.SetActive(War.SelectedNode is { IsOwn: true } own && own.DefensePartyNum < own.NodeParam.DefenseMax && War.GvGStatusPhase != GvGManager.GvGStatus.Finished);
    }

    protected override void Start()
    {
        base.Start();
        var node = War.SelectedNode;
        (Holder.Text, Attacker.Text) = (NameOf(node.GuildId), node.DeclaredGuildId == 0 ? "–" : NameOf(node.DeclaredGuildId));
        // Whole days since the capture, so 47 hours show as 1.
        OccupyDay.Text = node.GuildId == 0 ? "–" : $"{(TimeManager.ServerTime - node.CaptureTime).Days}";
        (OccupyPoint.Text, OccupyHalfPoint.Text) = ($"{node.NodeParam.Point}", $"{node.NodeParam.FirstHalfPoint}");
        RewardItem.ShowRewards(RewardsOf(node.NodeParam.GetRewardNode(GvGLeagueParam.GetGvGLeagueId(Player.GuildLeagueRate))));
        Advice.Text = node.CanDeclare && !War.CanDeclareNode(node) ? LocalizedText.Get("sys.GVG_HOW_TO_DECLARE", War.GvGPeriod!.DeclarationEndTime) : "";
    }

    protected override void Update()
    {
        // Checked each frame because the cooldown can run out while the window is open. The button
        // and the waiting text exclude each other.
        bool mayDeclare = War.CanDeclareNode(War.SelectedNode), mustWait = mayDeclare && War.CanDeclareCoolTime;
        DeclareButton.SetActive(mayDeclare && !mustWait);
        WaitText.GameObject.SetActive(mustWait);
        if (mustWait) WaitText.Text = LocalizedText.Get("sys.GVG_DECLARE_COOLTIME_MSG") + " " + TimeManager.ToMinSecString((long)War.DeclareCoolTime.TotalSeconds);
        AttackButton.SetActive(War.CanAttackNode(War.SelectedNode));
    }
}

/// <summary>Three units for an attack or a guard. Nothing is saved with the server here: the choice is handed to the war.</summary>
public class GvGPartyWindow : PartyWindow2
{
    protected override void OnForwardOrBackButtonClick(VIDA_Button button)
    {
        if (button != CurrentForwardButton)
        {
            Fire(PIN_OUTPUT_BACK);
            return;
        }
        var war = GvGManager.Instance!;
        // OfType drops empty slots, so the checks below count units and not slots.
        long[] ids = [.. CurrentParty!.Units.OfType<UnitData>().Select(static unit => unit.UniqueID)];
        if (!CheckMember(ids.Length)) return;
        int least = war.SelectedNode.IsOwn ? war.GvGPeriod!.DefenseUnitMin : 1;
        // The minimum is checked first, then the day's limit, where 0 means no limit: with 10
        // allowed and 8 used, a party of 3 makes 11 and is refused.
        if (ids.Length < least) UIUtility.SystemMessage(LocalizedText.Get("sys.GVG_DEFENSE_UNITCOUNT_NOT_ENOUGH", least), null);
        else if (war.CurrentRuleUnitCount > 0 && war.UsedUnitTodayCount + ids.Length > war.CurrentRuleUnitCount)
            UIUtility.SystemMessage(LocalizedText.Get("sys.GVG_RULE_USED_UNITCOUNT_OVER"), null);
        else
        {
            SaveTeamPresets();
            // Must be set before the pin fires, so that whatever follows the pin finds the new
            // choice.
            war.EditPartyIds = ids;
            Fire(PIN_OUTPUT_GO);
        }
    }
}

/// <summary>Both parties as the battle left them. The battle itself is only shown to who asks.</summary>
[Pin(PIN_REPLAY, "Replay", PinTypes.Output, 100)]
public class GvGBattleResult : GuildScreen
{
    public const int PIN_REPLAY = 100;

    public GvGPartyContent mPlayer, mEnemy;
    public GameObject mWin, mLose;

    public void OnLeave() => SceneBattle.Instance!.ExitRequest = SceneBattle.ExitRequests.End;

    public void OnReplaySet()
    {
        GlobalVars.GvGBattleReplay.Set(true);
        Fire(PIN_REPLAY);
    }

    protected override void Start()
    {
        var core = SceneBattle.Instance!.Battle!;
        mWin.SetActive(GlobalVars.LastQuestResult == BattleCore.QuestResult.Win);
        // Any result other than a win shows as a loss.
        mLose.SetActive(!mWin.Active);
        mPlayer.Setup(GlobalVars.GvGOffenseParty.Get()!, core.GetPreBattleResultFinishHp(EUnitSide.Player));
        mEnemy.Setup(GlobalVars.GvGDefenseParty.Get()!, core.GetPreBattleResultFinishHp(EUnitSide.Enemy));
    }
}
