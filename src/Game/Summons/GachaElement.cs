/*
 * Fills up to three buttons from the offers of one kind and passes a press on to the summon
 * window. Reflesh binds an offer to each part as data, and the handlers added in Awake read it
 * back only when pressed, so a later Reflesh changes what a button summons without new handlers.
 */
namespace VIDA;

/// <summary>Offers the everyday summon for gems, or the one for gold, where another tab is open: one tile, many, or the free one while it waits.</summary>
public class GachaElement : Component
{
    public GachaTypes GachaType;

    /// <summary>Hidden while there is nothing to offer.</summary>
    public GameObject? GachaButtonParent;

    public GameObject? FreeGacha, SingularGacha, MultipleGacha;
    public Button? BtnFreeGacha, BtnSingularGacha, BtnMultipleGacha;

    public void Reflesh()
    {
        var hub = GameManager.Instance;
        var offers = GachaType switch { GachaTypes.Rare => hub.GetGachaList("coin"), GachaTypes.Normal => hub.GetGachaList("gold"), _ => [] };
        // An early return leaves the parts as they were; after Awake alone the parent is still
        // hidden.
        if (offers.Count == 0) return;
        var (one, many) = (offers.Find(static offer => offer.num == 1), offers.Find(static offer => offer.num > 1));
        bool free = GachaType == GachaTypes.Rare ? hub.Player.CheckFreeGachaCoin() : GachaWindow.HasFreeGold;
        bool any = false;
        // The free and the single button share one offer and exclude each other: with free true,
        // the first shows and the second hides. A hidden part is still bound.
        foreach (var (part, offer, shown) in new[] { (FreeGacha, one, free), (SingularGacha, one, !free), (MultipleGacha, many, true) })
        {
            GameUtility.SetGameObjectActive(part, shown && offer is not null);
            if (!part || offer is null) continue;
            DataSource.Bind(part!, offer);
            any = true;
        }
        GameUtility.SetGameObjectActive(GachaButtonParent, any);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(GachaButtonParent, false);
        foreach (var (button, part) in new[] { (BtnFreeGacha, FreeGacha), (BtnSingularGacha, SingularGacha), (BtnMultipleGacha, MultipleGacha) })
            button.OrNull()?.Clicked.Add(() => Summon(part));
    }

    private static void Summon(GameObject? part)
    {
        if (part && DataSource.FindDataOfClass<GachaParam>(part!, null) is { } offer) GachaWindow.Instance?.OnExecGacha2(offer.iname);
    }
}
