namespace VIDA;

/// <summary>Where the rune of a set and a slot is found. The tabs are remembered for the way back from the quest.</summary>
[Pin(PIN_OUT_QUEST, "クエスト選択した", PinTypes.Output)]
public class RuneDropQuestWindow : Popup
{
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
    private Dictionary<int, Toggle> mRuneSetEffectTabs = [];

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
        foreach (var (i, tab) in mRuneSlotTabs.Index()) Listen(tab, () => SelectTab(SELECTED_RUNE_SET_EFFECT_INDEX, i));
        Quests.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
        SelectTab(SELECTED_RUNE_SET_EFFECT_INDEX, SELECTED_RUNE_SLOT_INDEX);
    }

    private static void SetupSetEffectTab(Toggle tab, RuneSetEff set)
    {
        foreach (var label in tab.AllInChildren<Label>(inactive: true)) label.Text = set.name;
        Showing.Put(tab.InChildren<ImageArray>(inactive: true), set.icon_index);
    }

    private static void Listen(Toggle tab, Action select) => tab.Changed.Add(isOn =>
    {
        if (isOn) select();
    });

    /// <summary>The first set, and the first of its places that has a quest.</summary>
    private (int SetEffect, byte Slot) GetDefaultIndex()
    {
        int set = SetsToFind().Select(static set => set.seteff_type).FirstOrDefault(-1);
        var places = mDropQuestTable.GetValueOrDefault(set) ?? [];
        return (set, places.Where(static place => place.Value.Count > 0).Select(static place => place.Key).DefaultIfEmpty().Min());
    }

    /// <summary>Begins with the first set, and with the slot that the player looks at.</summary>
    private void SyncSelectedTab(byte slot)
    {
        (SELECTED_RUNE_SET_EFFECT_INDEX, byte first) = GetDefaultIndex();
        SELECTED_RUNE_SLOT_INDEX = slot != RuneSlotIndex.All ? slot : first;
    }

    /// <summary>Also those whose quests are still locked: the list tells which they are.</summary>
    private IEnumerable<RuneSetEff> SetsToFind() => mDropQuestTable.Keys.Select(Master.GetRuneSetEff).OfType<RuneSetEff>().OrderBy(static set => set.seteff_type);

    private void CreateTabs_RuneSetEffect()
    {
        RuneSetEff[] sets = [.. SetsToFind()];
        var tabs = mRuneSetEffectTabTemplate.Repeat(sets, (tab, set) =>
        {
            SetupSetEffectTab(tab, set);
            Listen(tab, () => SelectTab(set.seteff_type, SELECTED_RUNE_SLOT_INDEX));
        });
        mRuneSetEffectTabs = sets.Zip(tabs).ToDictionary(static tab => tab.First.seteff_type, static tab => tab.Second);
    }

    /// <summary>Without quests for the set that was looked at last, the first one takes its place.</summary>
    private void SelectTab(int type, int slot)
    {
        SELECTED_RUNE_SET_EFFECT_INDEX = mRuneSetEffectTabs.ContainsKey(type) ? type : GetDefaultIndex().SetEffect;
        SELECTED_RUNE_SLOT_INDEX = slot;
        foreach (var (set, tab) in mRuneSetEffectTabs) GameUtility.SetToggle(tab, set == SELECTED_RUNE_SET_EFFECT_INDEX);
        foreach (var (i, tab) in mRuneSlotTabs.Index()) GameUtility.SetToggle(tab, i == slot);
        CreateQuestList();
    }

    private void CreateQuestList()
    {
        var rune = Master.CreateRuneParamTable_KeyItemIname().Values
            .FirstOrDefault(static kind => kind.seteff_type == SELECTED_RUNE_SET_EFFECT_INDEX && kind.slot_index == SELECTED_RUNE_SLOT_INDEX);
        Sought.GameObject.SetActive(rune is not null);
        if (rune is not { ItemParam: { } item, RuneSetEff: { } set }) return;
        Sought.Show(item);
        Sought.Detail!.Text = RuneDrawSetEff.Sentence(set);
        Quests.RefreshGainedQuests(item); // also locked ones, which the table leaves out
    }
}
