namespace VIDA;

// What the open tab offers: its buttons or tickets, and what the player has to pay with.
public partial class GachaWindow
{
    public const int DISCOUNT_IMAGE_DEFAULT = 0, DISCOUNT_IMAGE_APPLY = 1;

    public GameObject? GachaButtonTemplate, PaidCoinPanel, ItemPanel;
    public Button? DiscountButton;
    public ImageArray? DiscountImageArray;
    public GameObject? DiscountedImage;

    public Label? DiscountImageText, DiscountedImageText;
    public GameObject? PickupSelectButton, PickupSelectAnimationObject;
    public GameObject? TicketButtonTemplate, TicketListRoot, TicketNotListView;

    private readonly List<GachaButton> m_GachaButtons = [];

    public static string SelectDiscountGachaID { get; private set; } = "";

    public static string SelectDiscountGroupID { get; private set; } = "";

    public GachaTopParamNew? LastSelectTicketGacha { get; set; }

    /// <summary>Of a summon that takes coins or an item, only one half is offered: the item while there is enough of it.</summary>
    private static bool IsOffered(GachaTopParamNew gacha) => gacha.coin_item_cost_type switch
    {
        SUMMON_COST_COIN => Owned(gacha.target_item_iname) < gacha.target_item_num,
        SUMMON_COST_ITEM => Owned(gacha.target_item_iname) >= gacha.target_item_num,
        _ => true,
    };

    private static int Owned(string? iname) => Hub.Player.FindItemDataByItemID(iname)?.Num ?? 0;

    private static void ShowLast(GameObject? panel, bool on)
    {
        Show(panel, on);
        if (!on || !panel) return;
        GameParameter.UpdateAll(panel!);
        panel!.Transform.SiblingIndex = panel.Transform.Parent!.ChildCount - 1;
    }

    private void RefreshDefaultPanel()
    {
        Show(UnitInfoPanel, mSelectTab == GachaTabCategory.RARE);
        Show(ArtifactInfoPanel, mSelectTab == GachaTabCategory.ARTIFACT);
        Show(BonusPanel, false);
        RefreshUnitInfoPanel();
        RefreshButtonPanel();
        RefreshPreviews();
        RefreshAdvice();
    }

    private void RefreshButtonPanel()
    {
        if (GetCurrentGacha() is not [var first, ..] gachas) return;
        if (!GachaButtonTemplate)
        {
            DebugUtility.LogError("召喚ボタンのテンプレートが指定されていません.");
            return;
        }
        while (m_GachaButtons.Count < gachas.Length) m_GachaButtons.Add(Objects.Copy(GachaButtonTemplate!, ButtonPanel!.Transform).Get<GachaButton>()!);
        foreach (var (i, button) in m_GachaButtons.Index()) Offer(button, gachas.ElementAtOrDefault(i));
        ShowLast(PaidCoinPanel, gachas.Any(static gacha => gacha.CostType == GachaCostType.COIN_P));
        RefreshItemPanel(first, first.CostType == GachaCostType.ITEM && gachas.Length == 1 || first.coin_item_cost_type >= 1);
        RefreshBonusParts(gachas[^1]);
        RefreshDiscount(gachas);
        Show(DetailButton, true);
        GameUtility.SetText(DetailButton.OrNull()?.InChildren<Label>(), LocalizedText.Get(FlowNode_SelectGachaInfo.TellsChances(first) ? "sys.KILN_CHANCES" : "sys.KILN_ABOUT"));
        Show(PickupSelectButton, first.IsUsePickupSelect);
        Show(PickupSelectAnimationObject, !first.IsSelectedPickup);
        (SelectDiscountGachaID, SelectDiscountGroupID) = (first.iname, first.group);
        if (!DefaultPanel) return;
        DataSource.Bind(DefaultPanel!, first);
        GameParameter.UpdateAll(DefaultPanel!);
    }

    private void Offer(GachaButton button, GachaTopParamNew? gacha)
    {
        Show(button, false);
        if (gacha is null || !IsOffered(gacha)) return;
        button.SetupGachaButtonParam(new GachaButtonParam(gacha));
        button.UpdateTrigger = true;
        Show(button, true);
        button.SetGachaButtonEvent(() => OnExecGachaNotSelectPickup(button, gacha));
    }

    private void RefreshItemPanel(GachaTopParamNew gacha, bool shown)
    {
        if (shown && ItemPanel)
        {
            DataSource.Bind(ItemPanel!, Hub.MasterParam.GetItemParam(gacha.target_item_iname), is_clear: true);
            if (Hub.Player.FindItemDataByItemID(gacha.target_item_iname) is { } stack) DataSource.Bind(ItemPanel!, stack);
        }
        ShowLast(ItemPanel, shown);
    }

    private void RefreshDiscount(GachaTopParamNew[] gachas)
    {
        var last = gachas.LastOrDefault(IsOffered);
        bool paysWithItem = last?.coin_item_cost_type == SUMMON_COST_ITEM, applied = !paysWithItem && last is { IsDiscount: true };
        string value = last is { discount_item: not "" } ? $"{Hub.MasterParam.GetItemParam(last.discount_item)?.value}" : "";
        GameUtility.SetText(DiscountImageText, value);
        GameUtility.SetText(DiscountedImageText, value);
        GameUtility.SetButtonIntaractable(DiscountButton, !applied && !paysWithItem);
        Show(DiscountButton, last is { is_discount: true });
        Show(DiscountedImage, applied);
        if (DiscountImageArray.OrNull() is { Images.Length: >= 2 } badge)
            badge.ImageIndex = gachas.Any(static gacha => gacha.IsDiscount) ? DISCOUNT_IMAGE_APPLY : DISCOUNT_IMAGE_DEFAULT;
    }

    private void SetTicketButtonList()
    {
        Show(TicketNotListView, mGachaListTicket.Count == 0);
        TicketButtonTemplate.Repeat(mGachaListTicket.Index(), (row, ticket) =>
        {
            var item = row.Get<GachaTicketListItem>()!;
            item.Refresh(ticket.Item, ticket.Index);
            item.SetGachaButtonEvent(() => OnSelectTicket(ticket.Index));
        }, TicketListRoot.OrNull()?.Transform);
        foreach (var other in TicketPanel.OrNull()?.AllInChildren<GachaElement>(inactive: true) ?? []) other.Reflesh();
    }

    private void OnSelectTicket(int index) => OnExecGacha2(LastSelectTicketGacha = mGachaListTicket[index]);
}
