using System.Collections;

namespace VIDA;

/// <summary>What the windows of sign-in presents share: an entry for each day, marks for today and tomorrow, and today's stamp.</summary>
public abstract class LoginBonusDays : Screen
{
    public GameObject? ItemList;
    public ListItemEvents? Item_Normal, Item_Taken;
    public RectTransform? TodayBadge, TommorowBadge;
    public GameObject? BonusParticleEffect;

    /// <summary>The child of an entry whose motion is the stamp.</summary>
    public string CheckName = "CHECK";

    /// <summary>Children that the first day does without, such as an arrow from the day before.</summary>
    public string[] DisabledFirstDayNames = [];
    public string TableID = "";

    /// <summary>The player only looks: today is stamped already.</summary>
    public bool IsConfigWindow;

    protected readonly List<ListItemEvents> mItems = [];
    protected int mLoginBonusCount;

    protected static int DayOfMonth => TimeManager.ServerTime.Day;

    protected abstract (int Item, int Card) DetailPins { get; }

    /// <summary>What a day of a table that counts up gives; nothing if it names nothing.</summary>
    public static GiftRecieveItemData? RewardOf(Json_LoginBonus day)
    {
        var (iname, num) = string.IsNullOrEmpty(day.iname) && day.coin >= 1 ? (GiftRecieveItemData.CoinItem, day.coin) : (day.iname, day.num);
        if (string.IsNullOrEmpty(iname)) return null;
        if (GiftRecieveItemData.OfItemOrCard(iname, num) is { } reward) return reward;
        DebugUtility.LogError($"An unknown identifier is set as a reward。itemID => {iname}");
        return new GiftRecieveItemData();
    }

    protected override void Awake()
    {
        foreach (var part in new Component?[] { Item_Normal, Item_Taken, TodayBadge, TommorowBadge }) GameUtility.SetGameObjectActive(part, false);
    }

    /// <summary>Today counts as taken only where nobody is going to stamp it.</summary>
    protected bool IsTaken(int day) => day < mLoginBonusCount || IsConfigWindow && day == mLoginBonusCount;

    /// <summary>Adds the entry of a day, counted from 1.</summary>
    /// <param name="stamps">Its stamp comes down as it appears; otherwise it is just there.</param>
    protected ListItemEvents AddEntry(
        int day, int today, GiftRecieveItemData reward, bool taken, bool stamps, Transform? parent = null, LoginBonusMonthParam? month = null)
    {
        var entry = MakeEntry(day, reward, taken, parent ?? ItemList!.Transform);
        if (month is not null) DataSource.Bind(entry.GameObject, month);
        if (day == today) Attach(TodayBadge, entry);
        else if (day == today + 1 && !Player.IsLastLoginBonus(TableID)) Attach(TommorowBadge, entry);
        if (!stamps) entry.Transform.Find(CheckName)?.Get<Animator>()?.Enabled = false;
        Show(entry);
        mItems.Add(entry);
        return entry;
    }

    /// <summary>Puts a taken entry in the place of today's. False if there is no such entry.</summary>
    protected bool FlipTodaysItem()
    {
        if (mItems.ElementAtOrDefault(mLoginBonusCount - 1) is not { } old) return false;
        UIUtility.SpawnParticle(BonusParticleEffect, old.Transform as RectTransform, new(0.5f));
        var entry = MakeEntry(mLoginBonusCount, DataSource.FindDataOfClass<GiftRecieveItemData>(old.GameObject, null)!, taken: true, old.Transform.Parent!);
        entry.Transform.SiblingIndex = old.Transform.SiblingIndex;
        Attach(TodayBadge, entry);
        old.GameObject.SetActive(false);
        Objects.Destroy(old.GameObject);
        Show(entry);
        mItems[mLoginBonusCount - 1] = entry;
        return true;
    }

    protected virtual void OnItemSelect(GameObject entry)
    {
        if (Choose(entry) is { } kind and (GiftTypes.Item or GiftTypes.ConceptCard)) Fire(kind == GiftTypes.Item ? DetailPins.Item : DetailPins.Card);
    }

    /// <summary>Makes a missed day the one to be made up. False for any other day.</summary>
    protected static bool ChooseMissed(GameObject entry)
    {
        if (DataSource.FindDataOfClass<LoginBonusMonthParam>(entry, null) is not { State: LoginBonusMonthState.NotReceived } missed) return false;
        Choose(entry);
        GlobalVars.MonthlyLoginBonus_SelectRecoverDay = missed.Day;
        return true;
    }

    protected static void Bind(GameObject? display, GiftRecieveItemData? reward)
    {
        if (!display) return;
        DataSource.Bind(display!, reward);
        GameParameter.UpdateAll(display!);
    }

    protected static void Attach(Component? badge, Component to)
    {
        if (!badge) return;
        badge!.Transform.SetParent(to.Transform, keepWorld: false);
        ((RectTransform)badge.Transform).AnchoredPosition = Vector2.Zero;
        badge.GameObject.SetActive(true);
    }

    protected static IEnumerator WaitForPictures()
    {
        do yield return null;
        while (AssetManager.IsLoading);
    }

    private static GiftTypes? Choose(GameObject entry)
    {
        if (DataSource.FindDataOfClass<GiftRecieveItemData>(entry, null) is not { } reward) return null;
        if (reward.type == GiftTypes.Item) GlobalVars.SelectedItemID = reward.iname;
        if (reward.type == GiftTypes.ConceptCard) GlobalVars.SelectedConceptCardData.Set(ConceptCardData.CreateConceptCardDataForDisplay(reward.iname));
        return reward.type;
    }

    private static void Show(ListItemEvents entry)
    {
        entry.GameObject.SetActive(true);
        GameParameter.UpdateAll(entry.GameObject);
    }

    private ListItemEvents MakeEntry(int day, GiftRecieveItemData reward, bool taken, Transform parent)
    {
        var entry = Objects.Copy((taken ? Item_Taken : Item_Normal)!, parent);
        entry.GameObject.Name = "Day " + day;
        entry.OnSelect = OnItemSelect;
        DataSource.Bind(entry.GameObject, reward);
        DataSource.Bind(entry.GameObject, new LoginBonusMonthParam(LoginBonusMonthState.None, day));
        foreach (string name in day == 1 ? DisabledFirstDayNames : [])
            if (name != "") entry.Transform.Find(name)?.GameObject.SetActive(false);
        return entry;
    }
}
