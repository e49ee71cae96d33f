using Kind = VIDA.ReqMailSelect.Kind;

namespace VIDA;

/// <summary>Shows what the ticket that is bound can be turned into.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output, 10)]
[Pin(PIN_IN_TAP_ITEM, "Tap Item", PinTypes.Input, 100)]
[Pin(PIN_IN_TAP_UNIT, "Tap Unit", PinTypes.Input, 101)]
[Pin(PIN_IN_TAP_ARTIFACT, "Tap Artifact", PinTypes.Input, 102)]
[Pin(PIN_IN_TAP_CONCEPTCARD, "Tap ConceptCard", PinTypes.Input, 103)]
public class ShopItemDetail : ShopPanel
{
    public const int PIN_IN_REFRESH = 1, PIN_OUT_FINISHED = 10;
    public const int PIN_IN_TAP_ITEM = 100, PIN_IN_TAP_UNIT = 101, PIN_IN_TAP_ARTIFACT = 102, PIN_IN_TAP_CONCEPTCARD = 103;

    public GameObject? ItemDetailPanel, ItemTemplate, UnitTemplate, ArtifactTemplate, ConceptCardDetailPanel, ConceptCardTemplate;
    public Transform? ItemHolder, ConceptCardHolder;

    private Kind? mTicketType;
    private GameObject? mDetailWindow;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
        else if ((FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetGameObject("buttonobj") is { } choice) Explain(pinID, choice);
    }

    public void Refresh()
    {
        var ticket = DataSource.FindDataOfClass<ItemParam>(GameObject, null);
        bool isTicket = ticket?.type is EItemType.UnitSelectItem or EItemType.ConceptCardSelectItem;
        if (isTicket) mTicketType = KindOf(ticket!) ?? mTicketType;
        if (isTicket && mTicketType is { } kind) Network.RequestAPI(new ReqMailSelect(ticket!.iname, kind, OnChoices));
        else ActivateOutputLinks(PIN_OUT_FINISHED);
    }

    protected override void Awake()
    {
        foreach (var part in (GameObject?[])[ItemDetailPanel, ConceptCardDetailPanel, ItemTemplate, UnitTemplate, ArtifactTemplate, ConceptCardTemplate])
            Show(part, false);
    }

    private static Kind? KindOf(ItemParam ticket) => (ticket.type, ticket.iname.Split('_')) switch
    {
        (EItemType.UnitSelectItem, ["IT", "SU", _, ..]) => Kind.unit,
        (EItemType.UnitSelectItem, ["IT", "SI", _, ..]) => Kind.item,
        (EItemType.UnitSelectItem, ["IT", "SA", _, ..]) => Kind.artifact,
        (EItemType.ConceptCardSelectItem, ["IT", "STS", _, ..]) => Kind.conceptcard,
        _ => null,
    };

    private void OnChoices(WWWResult www)
    {
        if (Answer.Take<Choices>(www, Add) is null || !this) return;
        Show(mTicketType == Kind.conceptcard ? ConceptCardDetailPanel : ItemDetailPanel, true);
        GameParameter.UpdateAll(GameObject);
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }

    private void Add(Choices choices)
    {
        if (!this) return;
        foreach (var choice in choices.select ?? []) Add(choice);
    }

    private void Add(Choice choice)
    {
        var template = mTicketType switch { Kind.unit => UnitTemplate, Kind.item => ItemTemplate, Kind.artifact => ArtifactTemplate, _ => ConceptCardTemplate };
        if (mTicketType == Kind.conceptcard) Player.SetConceptCardNum(choice.iname, choice.has_count);
        if (!template) return;
        var row = template!.AddCopy(GiftRecieveItemData.Of(choice.iname, Math.Max((int)choice.num, 1)), mTicketType == Kind.conceptcard ? ConceptCardHolder : ItemHolder);
        switch (mTicketType)
        {
            case Kind.unit: DataSource.Bind(row, Master.FindUnitParam(choice.iname)); break;
            case Kind.artifact: DataSource.Bind(row, ShopGoods.AsNew(Master.GetArtifactParam(choice.iname))); break;
            case Kind.conceptcard: row.InChildren<ConceptCardIcon>()?.Setup(ConceptCardData.CreateConceptCardDataForDisplay(choice.iname)); break;
            default:
                DataSource.Bind(row, ItemData.CreateItemDataForDisplay(choice.iname, Player.GetItemAmount(choice.iname)));
                DataSource.Bind(row, new ItemSelectListItemData { iiname = choice.iname, id = choice.id, num = choice.num, param = Master.GetItemParam(choice.iname) });
                break;
        }
    }

    // One template may stand for all kinds, and then reaches the pins of all.
    private void Explain(int pinID, GameObject choice)
    {
        if (pinID != PinOf(mTicketType) || mDetailWindow) return;
        mDetailWindow = CloserLook.At(DataSource.FindDataOfClass<GiftRecieveItemData>(choice, null), this);
    }

    private static int PinOf(Kind? kind) => kind switch
    {
        Kind.unit => PIN_IN_TAP_UNIT,
        Kind.artifact => PIN_IN_TAP_ARTIFACT,
        Kind.conceptcard => PIN_IN_TAP_CONCEPTCARD,
        _ => PIN_IN_TAP_ITEM,
    };

    // The answers for all four kinds fit in here.
    private sealed class Choices
    {
        public Choice[]? select = null;
    }

    private sealed class Choice : Json_ItemSelectItem
    {
        public int has_count = 0;
    }
}

public class LimitedShopItemDetail : ShopItemDetail;
