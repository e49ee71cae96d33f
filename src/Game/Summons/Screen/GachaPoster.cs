namespace VIDA;

/// <summary>Shows the summon that is bound above it: its name, its line, and whom or what it features.</summary>
public class GachaPoster : Component, IGameParameter
{
    public Label? Name, Message;

    /// <summary>Says why the summon is a good one now, and hides otherwise.</summary>
    public Label? Mark;

    /// <summary>Places for the featured; each gets a drop bound, or hides.</summary>
    public GameObject[] Featured = [];

    /// <summary>Shows while the last place is empty.</summary>
    public GameObject? Keeper;

    public void UpdateValue()
    {
        var bound = DataSource.FindDataOfClass<GachaTopParamNew>(GameObject, null);
        GameUtility.SetGameObjectActive(Mark.OrNull()?.Transform.Parent, bound is { is_good_now: true });
        if (bound is not { } gacha) return;
        GameUtility.SetText(Mark, WhyNow(gacha));
        GameUtility.SetText(Name, gacha.name);
        GameUtility.SetText(Message, gacha.msg);
        if (Featured.Length == 0) return;
        var featured = gacha.Featured;
        foreach (var (i, place) in Featured.Index())
        {
            place.SetActive(i < featured.Count);
            if (i < featured.Count) GachaDropIcons.Bind(place, featured[i]);
        }
        GameUtility.SetGameObjectActive(Keeper, featured.Count < Featured.Length);
    }

    protected override void OnEnable() => UpdateValue();

    private static string WhyNow(GachaTopParamNew gacha) => gacha switch
    {
        { is_daily_free: true } => LocalizedText.Get("sys.KILN_FREE"),
        { BringsCards: true } => LocalizedText.Get("sys.KILN_FOR_PARTY"),
        { CostType: GachaCostType.TICKET } => Written.Number(GameManager.Instance.Player.GetItemAmount(gacha.ticket_iname)),
        { CostType: GachaCostType.ITEM } => LocalizedText.Get("sys.KILN_DUE"),
        { step: true } => LocalizedText.Get("sys.KILN_NEWCOMER"),
        _ => LocalizedText.Get("sys.KILN_BEST_PRICE"),
    };
}
