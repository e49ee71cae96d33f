/*
 * Lets the player choose an item for a ticket and carries the choice on to the next screen.
 * ItemSelectListData turns the server's answer into choices, and GetItemWindow.Refresh binds each
 * of them to a row. A tap puts the row's choice into GlobalVars.ItemSelectListItemData, from where
 * SelectItemInfo reads it. ItemSelectAmount finds the choice through the same binding.
 */
namespace VIDA;

/// <summary>Shows the items that a ticket can be turned into.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_OUT_CHOSEN, "アイテム選択", PinTypes.Output, 100)]
[Pin(PIN_OUT_REFRESHED, "アイテム更新", PinTypes.Output, 101)]
public class GetItemWindow : Screen
{
    public const int PIN_IN_REFRESH = 1, PIN_OUT_CHOSEN = 100, PIN_OUT_REFRESHED = 101;

    public Transform? ItemLayoutParent;
    public GameObject? ItemTemplate;

    /// <summary>
    /// Rows are kept from one Refresh to the next and only grow in number: after 5 choices and then
    /// 3 there are still 5 rows, with the last two hidden.
    /// </summary>
    private readonly List<GameObject> ItemSelectItem = [];

    public void Refresh(ItemSelectListItemData[] choices)
    {
        if (!ItemTemplate) return;
        while (ItemSelectItem.Count < choices.Length) ItemSelectItem.Add(Objects.Copy(ItemTemplate!, ItemLayoutParent));
        foreach (var (i, row) in ItemSelectItem.Index())
        {
            row.SetActive(i < choices.Length);
            if (i >= choices.Length) continue;
            choices[i].BindTo(row);
            row.Get<ListItemEvents>()?.OnSelect = OnSelect;
        }
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// Copies of a hidden template are hidden as well, which is why Refresh turns on each row that
    /// it uses.
    /// </summary>
    protected override void Awake() => GameUtility.SetGameObjectActive(ItemTemplate, false);

    private void OnSelect(GameObject row)
    {
        // Stored before the pin fires, since whatever the pin leads to may read it at once.
        GlobalVars.ItemSelectListItemData = DataSource.FindDataOfClass<ItemSelectListItemData>(row, null);
        Fire(PIN_OUT_CHOSEN);
    }
}

/// <summary>Shows the item that was chosen for a ticket, before the player takes it.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
public class SelectItemInfo : Screen
{
    public const int PIN_IN_REFRESH = 1;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
    }

    protected override void Start() => Refresh();

    private void Refresh()
    {
        // With nothing chosen yet no binding is made, but the fields are still updated.
        GlobalVars.ItemSelectListItemData?.BindTo(GameObject);
        GameParameter.UpdateAll(GameObject);
    }
}

[Pin(100, "Unlock", PinTypes.Output, 100)]
[Pin(101, "Selected Quest", PinTypes.Output, 101)]
public class ItemGetUnlockWindow : SelectItemInfo;

/// <summary>Writes how many a choice gives.</summary>
public class ItemSelectAmount : Component, IGameParameter
{
    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ItemSelectListItemData>(GameObject, null) is { } choice)
            GameUtility.SetText(GameObject, choice.num);
    }
}

/// <summary>One of the items that a ticket can be turned into.</summary>
public class ItemSelectListItemData
{
    public string iiname = "";
    public short id;
    public short num;
    public ItemParam? param;

    public void BindTo(GameObject o)
    {
        // This one has to come first, because it clears what a reused row had. The player's own
        // stack is bound only if there is one, so that of a former choice could otherwise stay on
        // the row.
        DataSource.Bind(o, this, is_clear: true);
        DataSource.Bind(o, param);
        if (GameManager.Instance.Player.FindItemDataByItemID(iiname) is { } own) DataSource.Bind(o, own);
    }
}

public class ItemSelectListData
{
    public List<ItemSelectListItemData>? items;

    /// <summary>
    /// Without an answer, or without a list in it, items is null and not empty.
    /// </summary>
    public void Deserialize(Json_ItemSelectResponse? json) => items = json?.select?.Select(static sent => new ItemSelectListItemData
    {
        iiname = sent.iname, id = sent.id, num = sent.num, param = GameManager.Instance.MasterParam.GetItemParam(sent.iname),
    }).ToList();
}
