namespace VIDA;

/// <summary>Lists what the missed day gives that the player is about to make up.</summary>
public class LoginBonusRecover : Component
{
    public GameObject? IconParent;
    public GameObject? IconTemplate;

    protected override void Awake() => GameUtility.SetGameObjectActive(IconTemplate, false);

    protected override void Start()
    {
        var days = GameManager.Instance.Player.FindPremiumLoginBonuses(GlobalVars.MonthlyLoginBonus_SelectTableIname);
        if (days is null) DebugUtility.LogError($"There is no monthly table '{GlobalVars.MonthlyLoginBonus_SelectTableIname}'.");
        if (days?.ElementAtOrDefault(GlobalVars.MonthlyLoginBonus_SelectRecoverDay - 1) is not { } day) return;
        List<GiftRecieveItemData> rewards = [];
        foreach (var line in day.item ?? []) Add(line.iname, line.num);
        if (day.coin > 0) Add(GiftRecieveItemData.CoinItem, day.coin);
        if (day.gold > 0) rewards.Add(GiftRecieveItemData.OfGold(day.gold));
        IconTemplate.Repeat(rewards, into: IconParent!.Transform);

        void Add(string iname, int num)
        {
            if (GiftRecieveItemData.OfItemOrCard(iname, num) is { } reward) rewards.Add(reward);
            else DebugUtility.LogError($"An unknown identifier is set as a reward。itemID => {iname}");
        }
    }
}

public class LoginBonusItemListDetailWindow : ItemListDetailWindow;
