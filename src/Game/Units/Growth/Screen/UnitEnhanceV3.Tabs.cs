/*
 * Runs the tabs of the screen: a toggle or an input pin leads through OnTabChange to TabChange,
 * which makes a missing page, hides the others, refreshes the chosen one and fires the tab's
 * output pin. mTabPages holds the pages made so far and mActiveTabIndex the kind on show.
 * RefreshTabPage leaves hidden pages alone, so they may be out of date until their tab is chosen
 * again. Pages with a UnitEnhancePanel are filled by methods of this class, the others through
 * IUnitPage.
 */
namespace VIDA;

// The pages. Each is made when it is first wanted, and only the one on show is kept up to date.
[Pin(PIN_IN_FIRST_TAB, "【タブ】装備、ジョブ", PinTypes.Input)]
[Pin(PIN_IN_FIRST_TAB + 1, "【タブ】強化（林檎）", PinTypes.Input)]
[Pin(PIN_IN_FIRST_TAB + 2, "【タブ】アビリティ", PinTypes.Input)]
[Pin(PIN_IN_FIRST_TAB + 3, "【タブ】専用装備品", PinTypes.Input)]
[Pin(PIN_IN_FIRST_TAB + 4, "【タブ】プロフィール", PinTypes.Input)]
[Pin(PIN_IN_FIRST_TAB + 5, "【タブ】スキルOn/Off", PinTypes.Input)]
[Pin(PIN_IN_FIRST_TAB + 6, "【タブ】スキン選択", PinTypes.Input)]
[Pin(PIN_OUT_FIRST_TAB, "【タブ】装備、ジョブ", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_TAB + 1, "【タブ】強化（林檎）", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_TAB + 2, "【タブ】アビリティ", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_TAB + 3, "【タブ】専用装備品", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_TAB + 4, "【タブ】プロフィール", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_TAB + 5, "【タブ】スキルOn/Off", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_TAB + 6, "【タブ】スキン選択", PinTypes.Output)]
public partial class UnitEnhanceV3
{
    /// <summary>
    /// A tab's pin is the base plus its index in TabsByPin: AbilityUpAndSet has index 2, so 10002
    /// asks for it and 10102 reports that it is on show.
    /// </summary>
    public const int PIN_IN_FIRST_TAB = 10000, PIN_OUT_FIRST_TAB = 10100;
    public const string PATH_EQUIPMENT_WINDOW = "UI/UnitInventory/UE_EquipmentPanel", PATH_UNIT_ENHANCE_WINDOW = "UI/UnitInventory/UE_ExpPotionPanel";
    public const string PATH_ABILITY_UP_AND_SET_WINDOW = "UI/UnitInventory/UE_AbilityUpAndSetPanel", PATH_INVALID_SKILL_WINDOW = "UI/AutoInvalidSkillEdit";
    public const string PATH_TRUTH_EQUIPMENT_WINDOW = "UI/UnitInventory/UE_TruthEquipmentPanel", PATH_SKIN_SELECT_WINDOW = "UI/UnitInventory/UE_UnitSkinSelect";
    public const string PATH_UNIT_PROFILE_WINDOW = "UI/UnitInventory/UE_ProfilePanel";

    /// <summary>In the order of the pins.</summary>
    public static readonly eTabButtons[] TabsByPin =
    [
        eTabButtons.Equipments, eTabButtons.Enhance, eTabButtons.AbilityUpAndSet, eTabButtons.TruthEquipment, eTabButtons.UnitProfile,
        eTabButtons.InvalidSkill, eTabButtons.SkinSelect,
    ];

    public RectTransform TabPageParent;
    public Tab[] Tabs = [];

    /// <summary>On the tab of the unit's own equipment, while that could be raised.</summary>
    public GameParameter TruthEquipmentBadge;

    private readonly Dictionary<eTabButtons, GameObject> mTabPages = [];
    private eTabButtons mActiveTabIndex;

    /// <summary>
    /// The kind has to be listed in TabsByPin; AbilityList, which is not, would get index -1 and so
    /// 10099, a pin that belongs to no tab.
    /// </summary>
    private static int TabTypeToOutputPin(eTabButtons kind) => PIN_OUT_FIRST_TAB + Array.IndexOf(TabsByPin, kind);

    private T? Page<T>(eTabButtons tab) where T : Component => mTabPages.GetValueOrDefault(tab)?.Get<T>();

    private void InitializeTabs()
    {
        foreach (var tab in Tabs)
        {
            tab.Button.Changed.Add(isOn =>
            {
                // Being switched off is ignored, and so is the kind already active. TabChange sets
                // mActiveTabIndex before it turns the toggle on, so that step does not start a
                // second change from here.
                if (isOn && tab.Kind != mActiveTabIndex) OnTabChange(tab.Kind);
            });
        }
        TabChange(eTabButtons.Equipments);
    }

    private void OnTabChange(eTabButtons kind)
    {
        ExecQueuedKyokaRequest();
        // Has to come before TabChange overwrites mActiveTabIndex. Clothes that were only tried on
        // are dropped with the copy here, so the next page is filled from a unit that wears what
        // the player's own one does.
        if (mActiveTabIndex == eTabButtons.SkinSelect) OnSkinWindowClose();
        // The voice belongs to changes that come through here; InitializeTabs and
        // ChangeToValidTabIfInvalidTab call TabChange directly and stay silent.
        if (TabChange(kind) is { VoiceCue: not "" } tab) PlayUnitVoice(tab.VoiceCue);
        mLeftTime = Clock.Real;
    }

    private Tab? TabChange(eTabButtons kind)
    {
        if (Array.Find(Tabs, tab => tab.Kind == kind) is not { } tab)
        {
            DebugUtility.LogError($"未定義のタブが選択された[{kind}]");
            return null;
        }
        mActiveTabIndex = kind;
        if (!mTabPages.ContainsKey(kind)) CreateTabPage(tab);
        foreach (var (other, page) in mTabPages) page.SetActive(other == kind);
        tab.Button.IsOn = true;
        RefreshTabPage();
        Fire(TabTypeToOutputPin(kind));
        return tab;
    }

    private void CreateTabPage(Tab tab)
    {
        // Without a template no entry is stored: the tab is chosen but shows no page,
        // RefreshTabPage returns early, and the next choice of the tab tries to load it again.
        if (AssetManager.Load<GameObject>(tab.Path) is not { } template) return;
        var page = mTabPages[tab.Kind] = Objects.Copy(template, TabPageParent);
        // Set up once for each page made; the other kinds get what they need from Refresh in
        // RefreshTabPage.
        switch (tab.Kind)
        {
            case eTabButtons.Equipments: InitEquipmentPanel(page.Get<UnitEnhancePanel>()!); break;
            case eTabButtons.Enhance: InitKyokaPanel(page.Get<UnitEnhancePanel>()!); break;
            case eTabButtons.AbilityUpAndSet: InitAbilityPanel(page.Get<UnitEnhancePanel>()!); break;
        }
    }

    private void RefreshTabPage()
    {
        // InitializeTabs does not wait for a unit, so a page can exist before there is one; it
        // then stays unfilled until a later refresh.
        if (mCurrentUnit == null || !mTabPages.TryGetValue(mActiveTabIndex, out var page)) return;
        switch (mActiveTabIndex)
        {
            case eTabButtons.Equipments: RefreshEquipments(page.Get<UnitEnhancePanel>()!); break;
            case eTabButtons.Enhance: RefreshExpItems(page.Get<UnitEnhancePanel>()!); break;
            case eTabButtons.AbilityUpAndSet: RefreshAbilityUpAndSet(page.Get<UnitEnhancePanel>()!); break;
            default: page.Get<IUnitPage>()?.Refresh(Unit); break;
        }
    }

    /// <summary>Another unit is read from the top.</summary>
    private void ResetScrollPos()
    {
        // Inactive lists are included, so that pages hidden at the moment also start at the top
        // when their tab is chosen.
        foreach (var list in mTabPages.Values.SelectMany(static page => page.AllInChildren<ScrollView>(inactive: true))) list.ToTop();
    }

    /// <summary>Tabs that have nothing to show of this unit are put away.</summary>
    private void UpdateTabInteractable()
    {
        foreach (var tab in Tabs) tab.Button.GameObject.SetActive(IsValidTab(tab.Kind));
        // Hiding a toggle does not leave its page: if TruthEquipment is active and the unit has
        // none, Equipments takes over, which is valid for every unit.
        ChangeToValidTabIfInvalidTab();
    }

    private void ChangeToValidTabIfInvalidTab()
    {
        if (!IsValidTab(mActiveTabIndex)) TabChange(eTabButtons.Equipments);
    }

    private bool IsValidTab(eTabButtons kind) => kind switch
    {
        eTabButtons.TruthEquipment => Unit.TruthEquipmentData != null,
        eTabButtons.SkinSelect => Unit.IsSkinUnlocked(),
        _ => true,
    };

    private void RefreshTruthEquipmentBadge()
    {
        // Bound again at each call, because the copy is replaced by a new object when it is
        // rebuilt.
        DataSource.Bind(TruthEquipmentBadge.GameObject, Unit);
        TruthEquipmentBadge.UpdateValue();
    }

    public enum eTabButtons
    {
        None,
        Equipments,
        Enhance,
        AbilityList,
        AbilitySlot,
        TruthEquipment,
        AbilityUpAndSet,
        UnitProfile,
        InvalidSkill,
        SkinSelect,
        Max,
    }

    [Serializable]
    public class Tab
    {
        public eTabButtons Kind;
        public Toggle Button;

        /// <summary>The template of its page.</summary>
        public string Path = "";
        /// <summary>
        /// Left empty, the tab opens without a voice.
        /// </summary>
        public string VoiceCue = "";
    }
}

/// <summary>A page of the enhancement screen that looks after itself.</summary>
public interface IUnitPage
{
    /// <param name="unit">The screen's copy, with the job on show as its current one.</param>
    void Refresh(UnitData unit);
}
