namespace VIDA;

/// <summary>Where the rune of a set and a slot is found. The tabs are remembered for the way back from the quest.</summary>
[Pin(PIN_OUT_QUEST, "クエスト選択した", PinTypes.Output)]
public class RuneDropQuestWindow : Popup
{
    public const string PATH = "UI/Rune/RuneDropQuestWindow";
    public const int PIN_OUT_QUEST = 100;

    private static int SELECTED_RUNE_SLOT_INDEX = -1, SELECTED_RUNE_SET_EFFECT_INDEX = -1;

    public Toggle mRuneSetEffectTabTemplate;
    public Toggle[] mRuneSlotTabs = [];
    public GrowthRow Sought;
    public DropQuestList Quests;

    /// <summary>What the runes of the unit at hand come to already.</summary>
    public RuneDrawEbaleSetEff mEquipedSetEffectDetail;
    public Label UnitName;

    /// <summary>Quests by set and slot.</summary>
    private Dictionary<int, Dictionary<byte, List<QuestParam>>> mDropQuestTable = [];

    public static bool IsSelectedTab => SELECTED_RUNE_SLOT_INDEX >= 0 && SELECTED_RUNE_SET_EFFECT_INDEX >= 0;

    public override void Activated(int pinID) { }

    /// <param name="slot">The one that the list of runes is narrowed to.</param>
    public void Init(bool is_restore, byte slot, UnitData unit)
    {
        UnitName.Text = unit.UnitParam.name;
        mEquipedSetEffectDetail.SetData(unit);
        mDropQuestTable = QuestDropParam.Instance.OrNull()?.GetRuneDropQuestTable(GlobalVars.GetDropTableGeneratedDateTime()) ?? [];
        if (!is_restore) SyncSelectedTab(slot);
        CreateTabs_RuneSetEffect();
        foreach (var (i, tab) in mRuneSlotTabs.Index()) Listen(tab, i == SELECTED_RUNE_SLOT_INDEX, () => SELECTED_RUNE_SLOT_INDEX = i);
        Quests.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
        CreateQuestList();
    }

    private static void SetupSetEffectTab(Toggle tab, RuneSetEff set)
    {
        foreach (var label in tab.AllInChildren<Label>(inactive: true)) label.Text = set.name;
        Showing.Put(tab.InChildren<ImageArray>(inactive: true), set.icon_index);
    }

    /// <summary>Begins with the first set, and with the slot that the player looks at.</summary>
    private void SyncSelectedTab(byte slot)
    {
        SELECTED_RUNE_SET_EFFECT_INDEX = SetsToFind().Select(static set => set.seteff_type).FirstOrDefault(-1);
        var places = mDropQuestTable.GetValueOrDefault(SELECTED_RUNE_SET_EFFECT_INDEX) ?? [];
        SELECTED_RUNE_SLOT_INDEX = slot != RuneSlotIndex.All ? slot : places.Where(static place => place.Value.Count > 0).Select(static place => place.Key).DefaultIfEmpty().Min();
    }

    /// <summary>Also those whose quests are still locked: the list tells which they are.</summary>
    private IEnumerable<RuneSetEff> SetsToFind() => mDropQuestTable.Keys.Order().Select(Master.GetRuneSetEff).OfType<RuneSetEff>();

    private void CreateTabs_RuneSetEffect() => mRuneSetEffectTabTemplate.Repeat(SetsToFind(), (tab, set) =>
    {
        SetupSetEffectTab(tab, set);
        Listen(tab, set.seteff_type == SELECTED_RUNE_SET_EFFECT_INDEX, () => SELECTED_RUNE_SET_EFFECT_INDEX = set.seteff_type);
    });

    private void Listen(Toggle tab, bool isOn, Action choose)
    {
        GameUtility.SetToggle(tab, isOn);
        tab.Changed.Add(on =>
        {
            if (!on) return;
            choose();
            CreateQuestList();
        });
    }

    private void CreateQuestList()
    {
        var rune = Master.CreateRuneParamTable_KeyItemIname().Values
            .FirstOrDefault(static kind => kind.seteff_type == SELECTED_RUNE_SET_EFFECT_INDEX && kind.slot_index == SELECTED_RUNE_SLOT_INDEX);
        Sought.GameObject.SetActive(rune is not null);
        if (rune is not { ItemParam: { } item, RuneSetEff: { } set }) return;
        Sought.Show(item);
        Sought.Detail!.Text = RuneDrawSetEff.Sentence(set);
        Quests.Refresh(item);
    }
}
