namespace VIDA;

// Whoever keeps the kiln tells of a summon that is better now than the one on show, and a click leads there.
public partial class GachaWindow
{
    public Label? Advice;
    public Button? ToAdvised;

    /// <summary>What is said when there is nothing to advise.</summary>
    [Words] public string Greeting = "";

    /// <summary>Whoever keeps the kiln, shown while the featured leave room. Otherwise the words stand between them.</summary>
    public GameObject? Keeper;

    public RectTransform? Bubble;
    public float BubbleBeside, BubbleBetween;

    /// <summary>The event that opens the little kiln, which has no tab.</summary>
    public const string LittleKiln = "KILN_LITTLE";

    private Tab? mAdvised;

    /// <summary>Opens the tab of these summons.</summary>
    public void Open(string group)
    {
        if (mTabList.Find(tab => tab.First?.group == group) is not { } tab) return;
        OnTabChange(tab);
        BringIntoSight(tab.Button);
    }

    private void RefreshAdvice()
    {
        var open = GetCurrentGacha() ?? [];
        bool isGood = open.Any(static gacha => gacha.advice != SummonAdvice.None);
        // Somebody rare who is due lapses with the pennies, and comes before all that can wait.
        var due = Hub.PenniesLapse ? mTabList.Find(static tab => tab.First is { advice: SummonAdvice.Promise }) : null;
        mAdvised = due?.First is { } promise && !open.Any(gacha => gacha.iname == promise.iname) ? due
            : isGood ? null : mTabList.Find(static tab => tab.First is { advice: not SummonAdvice.None });
        GameUtility.SetText(Advice, mAdvised?.First is { } gacha
            ? LocalizedText.Get($"sys.KILN_ADVISES_{gacha.advice.ToString().ToUpperInvariant()}", gacha.name, gacha.item_num)
            : LocalizedText.Get(Greeting));
        Show(ToAdvised, mAdvised is not null);
        bool speaks = AdvisePennies(open) || mAdvised is not null;
        if (!speaks && Hub.PenniesLapse && due is null)
        {
            GameUtility.SetText(Advice, LocalizedText.Get("sys.KILN_ADVISES_STALL"));
            speaks = true;
        }
        if (!Bubble) return;
        bool isHere = Keeper is { Active: true };
        Show(Bubble, isHere || speaks);
        Bubble!.AnchoredPosition = Bubble.AnchoredPosition with { X = isHere ? BubbleBeside : BubbleBetween };
    }

    /// <summary>Pennies that soon lapse come before all that can wait, and are told of beside their own summon, too, as its price alone doesn't say why it is good.</summary>
    private bool AdvisePennies(GachaTopParamNew[] open)
    {
        string source = Hub.PennySource;
        if (source == "" || mGachaListAll.Exists(gacha => gacha.iname == source && gacha.is_daily_free) || Hub.FindGachaFor(SummonCoinItem) is not { } promise) return false;
        mAdvised = mTabList.Find(tab => tab.First?.iname == source);
        GameUtility.SetText(Advice, LocalizedText.Get("sys.KILN_ADVISES_PENNIES", promise.item_num - Owned(SummonCoinItem)));
        Show(ToAdvised, !Array.Exists(open, gacha => gacha.iname == source));
        return true;
    }

    private void FollowAdvice()
    {
        if (mAdvised?.First is { } gacha) Open(gacha.group);
        else ButtonEvent.Invoke(LittleKiln, null);
    }
}
