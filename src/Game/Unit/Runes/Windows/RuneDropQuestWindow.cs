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

    public static bool IsSelectedTab => SELECTED_RUNE_SLOT_INDEX >= 0 && SELECTED_RUNE_SET_EFFECT_INDEX >= 0;

    public override void Activated(int pinID) { }

    /// <param name="slot">The one that the list of runes is narrowed to.</param>
    public void Init(bool is_restore, byte slot)
    {
        var drops = QuestDropParam.Instance.OrNull();
        drops?.CompleteLoading();
        var table = drops?.GetRuneDropQuestTable(GlobalVars.GetDropTableGeneratedDateTime()) ?? [];
        RuneSetEff[] sets = [.. table.Keys.Order().Select(Hub.MasterParam.GetRuneSetEff).OfType<RuneSetEff>()];
        if (!is_restore)
        {
            SELECTED_RUNE_SET_EFFECT_INDEX = sets.FirstOrDefault()?.seteff_type ?? -1;
            var found = table.GetValueOrDefault(SELECTED_RUNE_SET_EFFECT_INDEX) ?? [];
            SELECTED_RUNE_SLOT_INDEX = slot != RuneSlotIndex.All ? slot : found.Where(static place => place.Value.Count > 0).Select(static place => place.Key).DefaultIfEmpty().Min();
        }
        mRuneSetEffectTabTemplate.Repeat(sets, (tab, set) =>
        {
            foreach (var label in tab.AllInChildren<Label>(inactive: true)) label.Text = set.name;
            Listen(tab, set.seteff_type == SELECTED_RUNE_SET_EFFECT_INDEX, () => SELECTED_RUNE_SET_EFFECT_INDEX = set.seteff_type);
        });
        foreach (var (i, tab) in mRuneSlotTabs.Index()) Listen(tab, i == SELECTED_RUNE_SLOT_INDEX, () => SELECTED_RUNE_SLOT_INDEX = i);
        Quests.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
        CreateQuestList();
    }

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
        var rune = Hub.MasterParam.CreateRuneParamTable_KeyItemIname().Values
            .FirstOrDefault(static kind => kind.seteff_type == SELECTED_RUNE_SET_EFFECT_INDEX && kind.slot_index == SELECTED_RUNE_SLOT_INDEX);
        Sought.GameObject.SetActive(rune is not null);
        if (rune is not { ItemParam: { } item, RuneSetEff: { } set }) return;
        Sought.Show(item);
        Sought.Detail!.Text = RuneDrawSetEff.Sentence(set);
        Quests.Refresh(item);
    }
}
