namespace VIDA;

/// <summary>A party with what its units have left.</summary>
public class GvGPartyContent : Component
{
    public Label TeamText, PlayerNameText, BeatNumText;

    /// <summary>Has a gauge, a card, and a mark for who has fallen.</summary>
    public GameObject UnitSlotTemplate;
    public ImageArray RoleImageArray;
    public string SVB_HpbGaugeName = "HP_Gauge", SVB_HDeadName = "dead";

    /// <summary>What a party has left of its strength after the battles that it has won.</summary>
    public Slider StaminaSlider;
    public Button? BattleButton;

    public GvGParty Party { get; private set; }

    /// <summary>From 0 to 1. At the place that is shown, or fought over.</summary>
    public static float StaminaOf(int wins) =>
        GvGNodeParam.GetNode(GvGManager.Instance?.SelectNodeId ?? GlobalVars.GvGNodeId)?.ConsecutiveDebuffMax is > 0 and var most ? 1 - (float)Math.Min(wins, most) / most : 1;

    /// <param name="number">Its place in a list, from 1 on; 0 for a party that stands alone.</param>
    public void Setup(GvGParty party, int number = 0)
    {
        SetupParty(party, hasWon: false, party.Units.ConvertAll(static unit => unit.HP));
        TeamText.Text = number == 0 ? "" : LocalizedText.Get("sys.GVG_PARTY_TEAM_TITLE", number);
    }

    /// <param name="party">As it was before the battle, if there was one.</param>
    /// <param name="hasWon">It has just beaten another.</param>
    /// <param name="hp">What each unit has left.</param>
    public void SetupParty(GvGParty party, bool hasWon, List<int> hp)
    {
        Party = party;
        int more = hasWon ? 1 : 0;
        (PlayerNameText.Text, BeatNumText.Text) = (party.PlayerName, LocalizedText.Get("sys.GVG_TEXT_BEATNUM", party.BeatNum + more));
        RoleImageArray.GameObject.SetActive(party.RoleId != GuildMemberData.eRole.NONE);
        RoleImageArray.ImageIndex = Math.Max((int)party.RoleId - 1, 0);
        StaminaSlider.Value = StaminaOf(party.WinNum + more);
        UnitSlotTemplate.Repeat(party.Units.Zip(hp), (slot, member) =>
        {
            var (unit, left) = member;
            DataSource.Bind<UnitData>(slot, unit);
            slot.Transform.Find(SVB_HpbGaugeName)!.Get<Slider>()!.Value = left < 0 ? 1 : (float)left / unit.Status.param.hp;
            var card = slot.InChildren<ConceptCardIcon>(inactive: true)!;
            card.GameObject.SetActive(unit.MainConceptCard is not null);
            card.Setup(unit.MainConceptCard);
            Array.Find(slot.AllInChildren<Image>(inactive: true), mark => mark.GameObject.Name == SVB_HDeadName)?.GameObject.SetActive(left == 0);
        });
    }
}

/// <summary>A window about the chosen place and its guards.</summary>
[Pin(PIN_PAGE, "Page turned", PinTypes.Output, 110)]
public abstract class GvGNodeWindow : GvGScreen
{
    public const int PIN_PAGE = 110;

    public Label NodeNameText, PageCurrentText, PageTotalText, EnemyTotalBeatNumText;
    public GameObject PartyTemplate, Unguarded;

    /// <summary>A band across the window, with a colour for each of <see cref="GvGManager.WindowBGImageIndex"/>.</summary>
    public Image mWindowBG;
    public Color[] WindowBGColors = [];

    /// <summary>Tells of the ground that the place's battles are fought on.</summary>
    public GameObject? MapParent;
    public Button PageNextButton, PagePrevButton;

    public int CurrentPage { get; private set; } = 1;

    protected List<GameObject> PartyList { get; private set; } = [];
    protected int Guards { get; private set; }

    private int mTotalPage = 1, mPartiesPerPage;

    public void NextPage() => Turn(1);

    public void PrevPage() => Turn(-1);

    /// <summary>One page of the guards; the count is of all parties that they have beaten today.</summary>
    public virtual void SetupDefenseParties(JSON_GvGParty[]? parties, int totalPage, int totalBeatNum)
    {
        (Guards, mTotalPage) = (parties?.Length ?? 0, totalPage);
        CurrentPage = Math.Min(CurrentPage, totalPage); // some may have been beaten meanwhile
        EnemyTotalBeatNumText.Text = totalBeatNum == 0 ? "" : LocalizedText.Get("sys.GVG_TEXT_ENEMYTOTALBEATNUM", totalBeatNum);
        (PageCurrentText.Text, PageTotalText.Text) = ($"{CurrentPage}", $"{totalPage}");
        (PageNextButton.Interactable, PagePrevButton.Interactable) = (CurrentPage < totalPage, CurrentPage > 1);
        Unguarded.SetActive(Guards == 0);
        if (CurrentPage < totalPage) mPartiesPerPage = Guards; // the last page may have fewer
        int before = (CurrentPage - 1) * mPartiesPerPage;
        PartyList = PartyTemplate.Repeat((parties ?? []).Index(), (row, party) => row.Get<GvGPartyContent>()!.Setup(GvGParty.From(party.Item), before + party.Index + 1));
    }

    protected override void Start()
    {
        NodeNameText.Text = War.SelectedNode.NodeParam.Name;
        mWindowBG.Color = WindowBGColors[(int)GvGManager.GetNodeImageIndex(War.SelectedNode)];
        if (MapParent.OrNull() is { } ground) ShowGround(ground, War.SelectedNode);
    }

    private void Turn(int by)
    {
        CurrentPage = Math.Clamp(CurrentPage + by, 1, mTotalPage);
        (PageNextButton.Interactable, PagePrevButton.Interactable) = (false, false); // until it is there
        Fire(PIN_PAGE);
    }
}

/// <summary>Who holds a place, what it is worth, and what the player can do about it.</summary>
public class GvGNodeInfo : GvGNodeWindow
{
    public Label Holder, Attacker, OccupyDay, OccupyPoint, OccupyHalfPoint, Advice, WaitText;
    public GameObject RewardItem, DeclareButton, AttackButton, DefenseSetButton;

    /// <summary>In the colours that the guilds have on the map.</summary>
    public Image mDefenseColor, mOffenseColor;

    protected override void Start()
    {
        base.Start();
        var node = War.SelectedNode;
        (Holder.Text, Attacker.Text) = (NameOf(node.GuildId), node.DeclaredGuildId == 0 ? "–" : NameOf(node.DeclaredGuildId));
        OccupyDay.Text = node.GuildId == 0 ? "–" : $"{(TimeManager.ServerTime - node.CaptureTime).Days}";
        (mDefenseColor.Color, mOffenseColor.Color) = (War.ColorOf(node.GuildId), War.ColorOf(node.DeclaredGuildId));
        mOffenseColor.GameObject.SetActive(node.DeclaredGuildId != 0);
        (OccupyPoint.Text, OccupyHalfPoint.Text) = ($"{node.NodeParam.Point}", $"{node.NodeParam.FirstHalfPoint}");
        DefenseSetButton.SetActive(node.IsOwn && War.GvGStatusPhase != GvGManager.GvGStatus.Finished);
        RewardItem.ShowRewards(RewardsOf(node.NodeParam.GetRewardNode(GvGLeagueParam.GetGvGLeagueId(Player.GuildLeagueRate))));
        Advice.Text = node.CanDeclare && !War.CanDeclareNode(node) ? LocalizedText.Get("sys.GVG_HOW_TO_DECLARE", Written.Hours(War.GvGPeriod!.DeclarationEndTime)) : "";
    }

    protected override void Update()
    {
        var node = War.SelectedNode;
        bool mayDeclare = War.CanDeclareNode(node), mustWait = mayDeclare && War.CanDeclareCoolTime, isWarned = node.IsAttackWait && War.GvGStatusPhase.IsOffence();
        DeclareButton.SetActive(mayDeclare && !mustWait);
        AttackButton.SetActive(War.CanAttackNode(node));
        WaitText.GameObject.SetActive(mustWait || isWarned);
        if (mustWait) WaitText.Text = LocalizedText.Get("sys.GVG_DECLARE_COOLTIME_MSG") + " " + TimeManager.ToMinSecString((long)War.DeclareCoolTime.TotalSeconds);
        else if (isWarned) WaitText.Text = LocalizedText.Get("sys.GVG_PLACE_WARNED", TimeManager.ToMinSecString((long)(node.AttackEnableTime - TimeManager.ServerTime).TotalSeconds));
    }
}

/// <summary>Who guards a place of the own guild, and room for more.</summary>
public class GvGDefenseSettings : GvGNodeWindow
{
    public Label TeamMaxText;
    public Button DefenseSetButton;

    protected override void Start()
    {
        base.Start();
        var node = War.SelectedNode;
        TeamMaxText.Text = LocalizedText.Get("sys.GVG_DEFENSE_TEAMS", node.DefensePartyNum, node.NodeParam.DefenseMax);
        DefenseSetButton.Interactable = node.DefensePartyNum < node.NodeParam.DefenseMax;
    }
}

/// <summary>Both parties as the battle left them. The battle itself is only shown to who asks.</summary>
[Pin(PIN_OUTPUT_REPLAY, "GvGリプレイ", PinTypes.Output, 100)]
public class GvGBattleResult : GuildScreen
{
    public const int PIN_OUTPUT_REPLAY = 100;

    public GvGPartyContent mPlayer, mEnemy;
    public GameObject mWin, mLose;

    private bool hasChosen;

    public void OnLeave()
    {
        if (Chooses()) SceneBattle.Instance!.ExitRequest = SceneBattle.ExitRequests.End;
    }

    public void OnReplaySet()
    {
        if (!Chooses()) return;
        GlobalVars.GvGBattleReplay.Set(true);
        Fire(PIN_OUTPUT_REPLAY);
    }

    // While the screen leaves on one way, the other is closed.
    private bool Chooses() => !hasChosen && (hasChosen = true);

    protected override void Start()
    {
        var core = SceneBattle.Instance!.Battle!;
        bool hasWon = GlobalVars.LastQuestResult == BattleCore.QuestResult.Win;
        mWin.SetActive(hasWon);
        mLose.SetActive(!hasWon);
        var (own, guard) = (GlobalVars.GvGOffenseParty.Get()!, GlobalVars.GvGDefenseParty.Get()!);
        var (ownHP, guardHP) = (core.GetPreBattleResultFinishHp(EUnitSide.Player), core.GetPreBattleResultFinishHp(EUnitSide.Enemy));
        mPlayer.SetupParty(own, hasWon, ownHP);
        mEnemy.SetupParty(guard, !hasWon, guardHP);
    }
}
