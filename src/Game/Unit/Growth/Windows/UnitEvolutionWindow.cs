/*
 * Shows what raising a unit by one rarity gives and costs, and leaves the raising itself to
 * OnEvolve. Refresh2 fills the material rows, the reason that stands in the way, the gains and the
 * quest list of one material; a click on a row turns that list to its own material. Awake binds
 * the button and the quest list, and both close the window before they pass the choice on.
 */
namespace VIDA;

/// <summary>What a unit's next rarity brings and takes, and where the materials are found.</summary>
[Pin(PIN_OUT_QUEST, "入手クエストが選択された", PinTypes.Output)]
public class UnitEvolutionWindow : Popup
{
    public const int PIN_OUT_QUEST = 101;

    public GrowthRow ItemSlotTemplate;
    public Label HelpText, Result, Cost, QuestTitle;
    public VIDA_Button EvolveButton;
    public DropQuestList SubPanel;

    public Action? OnEvolve { get; set; }

    /// <summary>The limits of a unit's next rarity, a line each.</summary>
    public static IEnumerable<string> Gains(UnitData unit)
    {
        // Master data must hold a row for the next rarity, so ask only for a unit that can still
        // rise. As an iterator, this runs only once the lines are read.
        var (now, next) = (Hub.MasterParam.GetRarityParam(unit.Rarity)!, Hub.MasterParam.GetRarityParam(unit.Rarity + 1)!);
        // This line gives the difference, the next two the new cap: from 60 to 70 it says 10,
        // where they would say 70.
        yield return LocalizedText.Get("sys.TEXT_UNITAWAKE_RESULT_LV", next.UnitLvCap - now.UnitLvCap);
        if (next.UnitJobLvCap > now.UnitJobLvCap) yield return LocalizedText.Get("sys.UE_EVOLVE_JOBS", next.UnitJobLvCap);
        if (next.UnitAwakeLvCap > now.UnitAwakeLvCap) yield return LocalizedText.Get("sys.UE_EVOLVE_AWAKE", next.UnitAwakeLvCap);
        yield return LocalizedText.Get("sys.UE_EVOLVE_VALUES");
        // Only for a unit that has such equipment in its master record but does not hold it yet.
        if (unit is { TruthEquipmentData: null, UnitParam.TruthEquipmentParam: { } heirloom }) yield return LocalizedText.Get("sys.UE_EVOLVE_HEIRLOOM", heirloom.Name);
    }

    public void Refresh2(UnitData unit)
    {
        // A missing recipe, null items and an empty array all fail this pattern, and the window is
        // left as it was.
        if (unit.GetRarityUpRecipe() is not { items: [var first, ..] materials } recipe)
        {
            DebugUtility.LogError("UnitEvolutionWindow => Refresh2():recipe_param.items is Null or Count 0!");
            return;
        }
        ItemSlotTemplate.Repeat(materials, (row, line) =>
        {
            row.ShowNeed(Hub.MasterParam.GetItemParam(line.iname)!, line.num);
            row.OnClick(() => RefreshSubPanel(line));
        });
        var lacking = Array.Find(materials, static line => Player.GetItemAmount(line.iname) < line.num);
        int level = unit.GetRarityLevelCap(unit.Rarity);
        // Only the first reason is written, in the order gold, level, materials: a unit short of
        // both gold and levels shows gold alone.
        HelpText.Text = Player.Gold < recipe.cost ? LocalizedText.Get("sys.GOLD_NOT_ENOUGH")
            : unit.Lv < level ? $"{LocalizedText.Get("sys.LEVEL_NOT_ENOUGH")} {LocalizedText.Get("sys.UE_EQUIP_LEVEL", level)}"
            : lacking != null ? LocalizedText.Get("sys.ITEM_NOT_ENOUGH")
            : "";
        // Any reason written above keeps the button off, and CheckUnitRarityUp must agree as well.
        EvolveButton.Interactable = HelpText.Text == "" && unit.CheckUnitRarityUp();
        Result.Text = string.Join('\n', Gains(unit));
        Cost.Text = Written.Number(recipe.cost);
        // Opens on the first material the player is short of, or on the recipe's first when
        // nothing is lacking.
        RefreshSubPanel(lacking ?? first);
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(EvolveButton, () =>
        {
            Close();
            OnEvolve?.Invoke();
        });
        SubPanel.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
    }

    private void RefreshSubPanel(RecipeItem line)
    {
        var item = Hub.MasterParam.GetItemParam(line.iname)!;
        QuestTitle.Text = LocalizedText.Get("sys.UE_WHERE_FOUND", item.name);
        SubPanel.Refresh(item);
    }
}
