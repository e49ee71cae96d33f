/*
 * Opens the right panel for a tapped result. OnSelectIcon and OnSelectCardUnitIcon read the tap
 * from FlowNode_ButtonEvent.currentValue; a unit goes to SelectUnit and m_UnitDetail, everything
 * else is bound to DetailRoot, and then a pin tells the flow which panel to show. The data has to
 * be in place before the pin fires, as the panels read it.
 */
namespace VIDA;

// A closer look at one result.
[Pin(PIN_IN_CLICK_ICON, "Click Icon(アイコン選択)", PinTypes.Input, PIN_IN_CLICK_ICON)]
[Pin(PIN_IN_CLICK_CARDUNIT_ICON, "Click Card Unit Icon", PinTypes.Input, PIN_IN_CLICK_CARDUNIT_ICON)]
[Pin(OUT_UNITDETAIL, "UnitDetail", PinTypes.Output, OUT_UNITDETAIL)]
[Pin(OUT_ITEM_DETAIL, "ItemDetail", PinTypes.Output, OUT_ITEM_DETAIL)]
[Pin(OUT_ARTIFACT_DETAIL, "ArtifactDetail", PinTypes.Output, OUT_ARTIFACT_DETAIL)]
[Pin(OUT_CONCEPTCARD_DETAIL, "ConceptCardDetail", PinTypes.Output, OUT_CONCEPTCARD_DETAIL)]
[Pin(OUT_RUNE_DETAIL, "RuneDetail", PinTypes.Output, OUT_RUNE_DETAIL)]
public partial class GachaResultThumbnailWindow
{
    public const int PIN_IN_CLICK_ICON = 50, PIN_IN_CLICK_CARDUNIT_ICON = 51;
    public const int OUT_UNITDETAIL = 100, OUT_ITEM_DETAIL = 101, OUT_ARTIFACT_DETAIL = 103, OUT_CONCEPTCARD_DETAIL = 104, OUT_RUNE_DETAIL = 105;

    /// <summary>Gets the thing bound that is looked at, unless it is a unit.</summary>
    public GameObject? DetailRoot;

    public enum GachaResultType
    {
        None = 0,
        Unit = 1,
        Item = 2,
        Piece = 3,
        Artifact = 4,
        ConceptCard = 5,
        End = 6,
    }

    public void Select(int index, GachaResultType type, bool bonus)
    {
        // An index outside the list gives null and is ignored.
        if ((bonus ? GachaResultData.dropMails : GachaResultData.drops).ElementAtOrDefault(index) is not { } drop) return;
        // Lets 1 to 5 through. The type is only checked here; what the drop holds decides the
        // panel.
        if (type is <= GachaResultType.None or >= GachaResultType.End) return;
        if (drop.unit is not null)
        {
            SelectUnit(drop.unit);
            return;
        }
        if (!DetailRoot) return;
        GachaDropIcons.Bind(DetailRoot!, drop);
        DataSource.Bind(DetailRoot!, drop.item);
        DataSource.Bind(DetailRoot!, Hub.Player.FindItemDataByItemID(drop.item?.iname));
        // Reads back the card that GachaDropIcons.Bind has just bound, so it must follow that
        // call.
        if (drop.conceptcard is not null) GlobalVars.SelectedConceptCardData.Set(DataSource.FindDataOfClass<ConceptCardData>(DetailRoot!, null));
        // The first match wins: card, artifact, rune, and 101 for whatever is left, shards
        // included.
        Fire(drop.conceptcard is not null ? OUT_CONCEPTCARD_DETAIL
            : drop.artifact is not null ? OUT_ARTIFACT_DETAIL
            : drop.item?.type == EItemType.Rune ? OUT_RUNE_DETAIL : OUT_ITEM_DETAIL);
    }

    private void SelectUnit(UnitParam unit)
    {
        m_UnitDetail.Get<GachaResultUnitDetail>()?.Setup(GachaDropIcons.CreateUnitData(unit));
        SetDetailActiveStatus(true);
        Fire(OUT_UNITDETAIL);
    }

    private void OnSelectIcon()
    {
        if (FlowNode_ButtonEvent.currentValue is SerializeValueList icon) Select(icon.GetInt("index"), (GachaResultType)icon.GetInt("type"), icon.GetBool("bonus"));
    }

    private void OnSelectCardUnitIcon()
    {
        // GachaResultConceptCardDetail put the unit's name into select_unit.
        string iname = (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetString("select_unit") ?? "";
        // An unknown name ends it here, before the card panel is closed.
        if (!Hub.MasterParam.ContainsUnitID(iname)) return;
        ButtonEvent.Invoke("CONCEPT_CARD_DETAIL_BTN_CLOSE", null);
        SelectUnit(Hub.MasterParam.GetUnitParam(iname));
    }
}
