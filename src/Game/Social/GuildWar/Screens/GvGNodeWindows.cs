namespace VIDA;

/// <summary>A party with what its units have left.</summary>
public class GvGPartyContent : Component
{
    public Label PlayerNameText, BeatNumText;
    public GameObject UnitSlotTemplate;
    public Button? BattleButton;

    public GvGParty Party { get; private set; }

    /// <param name="hp">What each unit has left, where that isn't what the party says.</param>
    public void Setup(GvGParty party, List<int>? hp = null)
    {
        Party = party;
        (PlayerNameText.Text, BeatNumText.Text) = (party.PlayerName, LocalizedText.Get("sys.GVG_TEXT_BEATNUM", party.BeatNum));
        UnitSlotTemplate.Repeat(party.Units.Select((unit, i) => (unit, Left: hp?.ElementAtOrDefault(i) ?? unit.HP)), static (slot, member) =>
        {
            DataSource.Bind<UnitData>(slot, member.unit);
            slot.AllInChildren<Slider>(inactive: true).Last().Value = member.Left < 0 ? 1 : (float)member.Left / member.unit.Status.param.hp;
        });
    }
}

/// <summary>A window about the chosen place and its guards. While one is open, the map stands still.</summary>
public abstract class GvGNodeWindow : GvGScreen
{
    private static GvGNodeWindow? mOpen;

    public Label NodeNameText;
    public GameObject PartyTemplate, Unguarded;

    public static bool IsAnyOpen => mOpen.OrNull() is not null;

    protected List<GameObject> PartyList { get; private set; } = [];
    protected int Guards { get; private set; }

    public virtual void SetupDefenseParties(JSON_GvGParty[]? parties)
    {
        Guards = parties?.Length ?? 0;
        Unguarded.SetActive(Guards == 0);
        PartyList = PartyTemplate.Repeat(parties, static (row, json) => row.Get<GvGPartyContent>()!.Setup(GvGParty.From(json)));
    }

    protected override void Start() => (mOpen, NodeNameText.Text) = (this, War.SelectedNode.NodeParam.Name);
}

/// <summary>Who holds a place, what it is worth, and what the player can do about it.</summary>
public class GvGNodeInfo : GvGNodeWindow
{
    public Label Holder, Attacker, OccupyDay, OccupyPoint, OccupyHalfPoint, Advice;
    public GameObject RewardItem, DeclareButton, AttackButton, DefenseSetButton;

    public override void SetupDefenseParties(JSON_GvGParty[]? parties)
    {
        base.SetupDefenseParties(parties);
        DefenseSetButton.SetActive(War.SelectedNode.IsOwn && Guards < War.SelectedNode.NodeParam.DefenseMax);
    }

    protected override void Start()
    {
        base.Start();
        var node = War.SelectedNode;
        (Holder.Text, Attacker.Text) = (NameOf(node.GuildId), node.DeclaredGuildId == 0 ? "–" : NameOf(node.DeclaredGuildId));
        OccupyDay.Text = node.GuildId == 0 ? "–" : $"{(TimeManager.ServerTime - node.CaptureTime).Days}";
        (OccupyPoint.Text, OccupyHalfPoint.Text) = ($"{node.NodeParam.Point}", $"{node.NodeParam.FirstHalfPoint}");
        RewardItem.ShowRewards(RewardsOf(node.NodeParam.GetRewardNode(GvGLeagueParam.GetGvGLeagueId(Player.GuildLeagueRate))));
        Advice.Text = node.CanDeclare && !War.CanDeclareNode(node) ? LocalizedText.Get("sys.GVG_HOW_TO_DECLARE", War.GvGPeriod!.DeclarationEndTime) : "";
    }

    protected override void Update()
    {
        DeclareButton.SetActive(War.CanDeclareNode(War.SelectedNode) && !War.CanDeclareCoolTime);
        AttackButton.SetActive(War.CanAttackNode(War.SelectedNode));
    }
}

/// <summary>The player's party before the guards of a place.</summary>
[Pin(PIN_BATTLE, "Battle Start", PinTypes.Output, 101)]
public class GvGBattleTop : GvGNodeWindow
{
    public const int PIN_BATTLE = 101;

    public GvGPartyContent SelfPartyContent;
    public GameObject OccupyButton, NoParty;

    private GvGParty? mSelfParty;
    private DateTime mAttackCoolTime;
    private int mBattleSeed;

    public void SetupSelfParty(JSON_GvGParty json, int seed, long coolTime)
    {
        (mSelfParty, mBattleSeed, mAttackCoolTime) = (GvGParty.From(json), seed, TimeManager.FromUnixTime(coolTime));
        SelfPartyContent.Setup(mSelfParty);
        NoParty.SetActive(mSelfParty.Units.Count == 0);
    }

    public override void SetupDefenseParties(JSON_GvGParty[]? parties)
    {
        base.SetupDefenseParties(parties);
        OccupyButton.SetActive(Guards == 0);
    }

    public void OnBattle(GameObject row)
    {
        GlobalVars.GvGOffenseParty.Set(mSelfParty);
        GlobalVars.GvGDefenseParty.Set(row.Get<GvGPartyContent>()!.Party);
        GlobalVars.GvGBattleSeed.Set(mBattleSeed);
        GlobalVars.GvGNodeId.Set(War.SelectNodeId);
        GlobalVars.GvGGroupId.Set(GvGManager.GvGGroupId);
        GlobalVars.GvGBattleReplay.Set(false);
        GlobalVars.ResultGvGCapture.Set(false);
        Fire(PIN_BATTLE);
    }

    protected override void Update()
    {
        bool isReady = mSelfParty is { Units.Count: > 0 } && TimeManager.ServerTime >= mAttackCoolTime;
        foreach (var row in PartyList) row.Get<GvGPartyContent>()!.BattleButton!.Interactable = isReady;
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
        long[] ids = [.. CurrentParty!.Units.OfType<UnitData>().Select(static unit => unit.UniqueID)];
        if (!CheckMember(ids.Length)) return;
        int least = war.SelectedNode.IsOwn ? war.GvGPeriod!.DefenseUnitMin : 1;
        if (ids.Length < least) UIUtility.SystemMessage(LocalizedText.Get("sys.GVG_DEFENSE_UNITCOUNT_NOT_ENOUGH", least), null);
        else if (war.CurrentRuleUnitCount > 0 && war.UsedUnitTodayCount + ids.Length > war.CurrentRuleUnitCount)
            UIUtility.SystemMessage(LocalizedText.Get("sys.GVG_RULE_USED_UNITCOUNT_OVER"), null);
        else
        {
            SaveTeamPresets();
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
        mLose.SetActive(!mWin.Active);
        mPlayer.Setup(GlobalVars.GvGOffenseParty.Get()!, core.GetPreBattleResultFinishHp(EUnitSide.Player));
        mEnemy.Setup(GlobalVars.GvGDefenseParty.Get()!, core.GetPreBattleResultFinishHp(EUnitSide.Enemy));
    }
}
