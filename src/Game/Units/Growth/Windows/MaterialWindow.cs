namespace VIDA;

/// <summary>A step that takes gold and materials, and the quests in which those are found.</summary>
[Pin(PIN_OUT_QUEST, "入手クエストが選択された", PinTypes.Output)]
public abstract class MaterialWindow : Popup
{
    public const int PIN_OUT_QUEST = 101;

    public GrowthRow ItemSlotTemplate;
    public Label HelpText, Cost, QuestTitle;
    public VIDA_Button DecideButton;
    public DropQuestList SubPanel;

    private ItemParam? mShownItem;

    /// <summary>The player goes to a quest for materials.</summary>
    public Action? OnQuest { get; set; }

    protected override void Awake()
    {
        base.Awake();
        Bind(DecideButton, Decide);
        SubPanel.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
            OnQuest?.Invoke();
        };
    }

    protected abstract void Decide();

    /// <summary>How many of a material the player has, with what may stand in for it.</summary>
    protected virtual int Stock(ItemParam item) => Player.GetItemAmount(item.iname);

    /// <param name="refusal">Why it can't be done however much the player has.</param>
    protected void ShowCost(int gold, IReadOnlyList<(ItemParam Item, int Num)> materials, string refusal = "")
    {
        ItemSlotTemplate.Repeat(materials, (row, need) =>
        {
            row.ShowNeed(need.Item, need.Num);
            row.Mark!.SetActive(Player.GetItemAmount(need.Item.iname) < need.Num && Stock(need.Item) >= need.Num); // something else stands in
            row.OnClick(() => ShowQuests(need.Item));
        });
        ItemParam? lacking = materials.FirstOrDefault(need => Stock(need.Item) < need.Num).Item, shown = lacking ?? mShownItem ?? materials.FirstOrDefault().Item;
        HelpText.Text = refusal != "" ? refusal
            : Player.Gold < gold ? LocalizedText.Get("sys.GOLD_NOT_ENOUGH")
            : lacking != null ? LocalizedText.Get("sys.ITEM_NOT_ENOUGH")
            : "";
        DecideButton.Interactable = HelpText.Text == "";
        Cost.Text = Written.Number(gold);
        if (shown != null) ShowQuests(shown);
    }

    private void ShowQuests(ItemParam item)
    {
        mShownItem = item;
        QuestTitle.Text = LocalizedText.Get("sys.UE_WHERE_FOUND", item.name);
        SubPanel.RefreshGainedQuests(item);
    }
}
