namespace VIDA;

/// <summary>A window on the chosen reward of the season, if that is one item, card or unit.</summary>
[Pin(PINID_REFRESH, "Refresh", PinTypes.Input, 1)]
public class SeasonPassDetail : Screen
{
    public const int PINID_REFRESH = 1;

    public Label? TextDesc;

    /// <summary>Holds what follows, and shows while there is any of it.</summary>
    public GameObject? LayoutRight;

    /// <summary>What a card gives to whoever keeps it.</summary>
    public StatusList? ConceptCardDetail;

    /// <summary>Lists the units that could put the item on.</summary>
    public GameObject? EnableEquipUnitWindow;
    public Transform? UnitLayoutParent;
    public GameObject? UnitTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH) Refresh();
    }

    public void Refresh()
    {
        if (SeasonPassData.SelectedReward is not { RewardItems: [var thing, ..] } reward) return;
        var card = thing.BindTo(GameObject);
        DataSource.Bind(GameObject, reward);
        GameUtility.SetText(TextDesc, card?.Param!.expr ?? Master.GetItemParam(thing.iname, false)?.Expr ?? "");
        if (card != null)
        {
            GlobalVars.SelectedConceptCardData.Set(card);
            ConceptCardDetail.OrNull()?.SetValues(card.GetNoConditionsEquipEffectStatus(), new());
        }
        var wearers = (Player.Units ?? []).FindAll(unit => thing.iname != null && ShopGoods.CanWear(unit, thing.iname));
        UnitTemplate.Repeat(wearers.Take(ShopBuyConfirmWindow.MostFaces), into: UnitLayoutParent);
        GameUtility.SetGameObjectActive(ConceptCardDetail, card != null);
        GameUtility.SetGameObjectActive(EnableEquipUnitWindow, wearers.Count > 0);
        GameUtility.SetGameObjectActive(LayoutRight, card != null || wearers.Count > 0);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start() => Refresh();
}
