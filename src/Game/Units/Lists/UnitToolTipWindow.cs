namespace VIDA;

/// <summary>
/// A closer look at a unit in a list. One of the player's own changes here what it fights as: job, abilities, artifacts, cards, runes.
/// It can read up to a higher level too, go up in its job as far as the bag allows, and take ranks of abilities.
/// </summary>
[Pin(PIN_IN_GROWN, "Level up", PinTypes.Input)]
[Pin(PIN_OUT_READ, "Read", PinTypes.Output)]
public partial class UnitToolTipWindow : Popup
{
    public const int PIN_IN_GROWN = 10, PIN_OUT_READ = 100;
    public const string PATH = "UI/UnitTooltip";

    public string PATH_RUNE_INVENTORY_WINDOW = RuneInventory.DEFAULT_PATH_RUNE_INVENTORY_WINDOW;

    public StatusList Values;
    public UnitJobDropdown Jobs;
    public AbilitySlots Abilities;
    public ArtifactSlots Artifacts;
    public ConceptCardSlots Cards;
    public VIDA_Button mRuneButton, mAutoSkillButton, mLevelUpButton, mRankUpButton;

    /// <summary>Says on the way to a higher level that there is something to read.</summary>
    public GameObject CanLevelUp;

    /// <summary>Says that changes count for one kind of party only.</summary>
    public Label Where;

    private UnitData mUnit = new();
    private RuneInventory? mRuneInventoryWindow;
    private bool mIsEditable, mIsAway;
    private LoadRequest[] mOpensNext = [];

    private static List<ItemData> Memoirs => Player.Items.FindAll(static item => item is { ItemType: EItemType.ExpUpUnit, Num: > 0 });

    /// <summary>As it is outside of parties with outfits of their own.</summary>
    private UnitData? OwnedUnit => mIsEditable ? Player.FindUnitDataByUniqueID(mUnit.UniqueID) : null;

    /// <summary>It can still learn, and there is something to read in the bag.</summary>
    public static bool CanRead(UnitData? unit) => unit?.CheckGainExp() == true && Memoirs.Count > 0;

    /// <summary>The party of the quest at hand, or else of the story.</summary>
    public static IEnumerable<UnitData> Party => PartyWindow2.Instance is { Quest: not null, CurrentParty: { } party } ? party.Units.OfType<UnitData>() : Player.StoryParty;

    /// <summary>
    /// Who reads is to reach the level of the quest at hand, or else of the story's next one. While there is enough to read for the whole party, it goes on until
    /// the first try seldom fails. Level 1 says nothing: arena, towers and raids have it, too, however strong the foes are.
    /// </summary>
    public static int? WantedLevel
    {
        get
        {
            if ((PartyWindow2.Instance?.Quest ?? FlowNode_SelectLatestChapter.FindLatestQuest()) is not { lv: > 1 } quest) return null;
            var (held, party) = (Player.ExperienceInBag, Party.ToArray());
            int more = quest.state == QuestStates.Cleared ? 0 : PartyUtility.WinsAlone;
            while (more > 0 && party.Sum(unit => Math.Max(0, Master.GetUnitLevelExp(Math.Min(quest.lv + more, unit.GetLevelCap())) - unit.Exp)) > held) more--;
            return quest.lv + more;
        }
    }

    /// <summary>It can, stands below that level, and rises by what there is.</summary>
    public static bool ShouldRead(UnitData unit) => CanRead(unit) && unit.RisesWith(Player.ExperienceInBag) && unit.CalcLevel() < WantedLevel;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_GROWN || OwnedUnit is null) return;
        MySound.Instance.PlaySEOneShot("SE_0013");
        Player.UpdateUnitTrophyStates(false);
        Refresh();
    }

    public void Setup(UnitData unit, bool isEditable)
    {
        (mUnit, mIsEditable) = (unit, isEditable);
        mRuneButton.GameObject.SetActive(isEditable && !unit.IsRental && Player.CheckUnlock(UnlockTargets.Rune));
        Bind(mRuneButton, OnSelectRune);
        Bind(mLevelUpButton, () => Open<UnitLevelUpWindow>(UnitEnhanceV3.UNIT_EXPMAX_UI_PATH, this)?.Init(OwnedUnit!, Memoirs, OnRead));
        Bind(mRankUpButton, OnRankUp);
        SetVisibleAutoSkillButton(isEditable && !UnitOverWriteUtility.IsSupportPartyType(GlobalVars.OverWritePartyType)); // lent units have no switches of their own
        Bind(mAutoSkillButton, () => Open<AutoInvalidSkillEditWindowTooltipVersion>(AutoInvalidSkillEditWindowTooltipVersion.PATH_INVALID_SKILL_WINDOW, this)?.Unit = mUnit.UniqueID);
        Jobs.GameObject.SetActive(isEditable && unit.Jobs!.Count(static job => job.IsActivated) > 1);
        Where.Text = isEditable && UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType) ? LocalizedText.Get("sys.UNIT_LOADOUT") : "";
        Abilities.OnChanged = Refresh;
        Abilities.unitAbilityList.Screen = this;
        Cards.OnChanged = Refresh;
        Artifacts.OnChanged = Refresh;
        Refresh();
        if (isEditable) mOpensNext = Expect(UnitEnhanceV3.UNIT_EXPMAX_UI_PATH);
    }

    public void SetVisibleAutoSkillButton(bool visible) => mAutoSkillButton.GameObject.SetActive(visible && Master.FixParam.GetIsInvalidSkillEnable());

    protected override void Update()
    {
        base.Update();
        if (mIsAway && !mRuneInventoryWindow) OnCloseRuneInventoryWindow();
    }

    private void OnCloseRuneInventoryWindow()
    {
        mIsAway = false;
        GlobalVars.SelectedUnitUniqueID.Set(mUnit.UniqueID);
        Refresh();
    }

    private void OnSelectRune()
    {
        GlobalVars.SelectedUnitUniqueID.Set(mUnit.UniqueID);
        mRuneInventoryWindow = RuneInventory.CreateRuneInventory(PATH_RUNE_INVENTORY_WINDOW);
        mIsAway = true;
        mRuneInventoryWindow.OrNull()?.Init(is_restore: false, RuneInventory.DrawType.TOOLTIP);
    }

    /// <summary>They work at once; the graph tells the server.</summary>
    private void OnRead(Dictionary<string, int> counts)
    {
        var unit = OwnedUnit!;
        foreach (var item in Memoirs)
            for (int i = counts.GetValueOrDefault(item.ItemID!); i > 0; i--) Player.UseExpPotion(unit, item);
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        GlobalVars.UsedUnitExpItems = counts;
        mLevelUpButton.Interactable = false; // until the server has answered
        Fire(PIN_OUT_READ);
    }

    private void ShowButtons()
    {
        var unit = OwnedUnit;
        mLevelUpButton.GameObject.SetActive(unit != null);
        mLevelUpButton.Interactable = CanRead(unit);
        CanLevelUp.SetActive(unit != null && ShouldRead(unit));
        mRankUpButton.GameObject.SetActive(unit != null && CanRankUp(mUnit));
        mRankUpButton.Interactable = true;
    }

    private void Refresh()
    {
        if (mIsEditable) mUnit = UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(mUnit.UniqueID), GlobalVars.OverWritePartyType) ?? mUnit;
        DataSource.Bind(GameObject, mUnit);
        GameParameter.UpdateAll(GameObject);
        var own = new BaseStatus();
        mUnit.Status.param.CopyTo(own.param);
        Values.SetValues(own, new BaseStatus());
        if (mIsEditable) Jobs.Refresh(mUnit, Refresh);
        ShowButtons();
        Abilities.Refresh(mIsEditable);
        Cards.Refresh(mIsEditable && Player.CheckUnlock(UnlockTargets.ConceptCard));
        Artifacts.Refresh(mIsEditable && Player.CheckUnlock(UnlockTargets.Artifact));
    }
}
