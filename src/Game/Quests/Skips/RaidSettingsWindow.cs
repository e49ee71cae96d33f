namespace VIDA;

/// <summary>Asks how many times a quest is to be skipped, and shows what that takes.</summary>
public class RaidSettingsWindow : Widget
{
    public Slider? Slider;
    public Label? CountText, CostName, CostText, TicketText;
    public VIDA_Button? AddButton, SubButton;
    public GameObject? StaminaSign;
    public RawImage? WritSign;

    /// <summary>What is left of the day's tries, for quests that have some in common.</summary>
    public GameObject? StoryExChallengeCount;

    [NonSerialized] public Action<RaidSettingsWindow>? OnAccept;

    private QuestParam? mQuest;
    private int mCountMax, mLimit, mLastTicketCount;

    public int Count { get; private set; } = 1;

    /// <summary>As many runs as tickets and today's tries allow. Stamina can be bought when the player has chosen.</summary>
    public static int MostFor(QuestParam quest, int limit) =>
        new[] { TicketsFor(quest), QuestParam.GetRaidTicketCount_LimitMax(quest, limit), MapEvents.TriesPaid(quest, limit) }.Min();

    public static int TicketsFor(QuestParam? quest) => string.IsNullOrEmpty(quest?.ticket) ? 0 : GameManager.Instance.Player.GetItemAmount(quest.ticket);

    /// <param name="count">Below 0, what was chosen stays.</param>
    public void Setup(QuestParam quest, int count, int limit)
    {
        (mQuest, mLimit) = (quest, limit);
        GameUtility.SetGameObjectActive(StoryExChallengeCount, quest.IsStoryExtra);
        Refresh(count < 0 ? Count : count);
    }

    public void OnAddClick() => Set(Count + 1);

    public void OnSubClick() => Set(Count - 1);

    public void OnOKClick() => OnAccept?.Invoke(this);

    protected override void Awake()
    {
        Slider.OrNull()?.Changed.Add(value => Set((int)value));
        if (AddButton) RepeatingPress.Have(AddButton!, OnAddClick);
        if (SubButton) RepeatingPress.Have(SubButton!, OnSubClick);
    }

    protected override void Update()
    {
        if (mQuest is not null && TicketsFor(mQuest) != mLastTicketCount) Refresh(Count);
    }

    private void Refresh(int count)
    {
        (mCountMax, mLastTicketCount) = (MostFor(mQuest!, mLimit), TicketsFor(mQuest));
        if (Slider) (Slider!.Min, Slider.Max) = (mCountMax > 1 ? 1 : 0, Math.Max(mCountMax, 1));
        Set(count);
    }

    private void Set(int count)
    {
        Count = Math.Min(Math.Max(count, 1), mCountMax);
        if (Slider && (int)Slider!.Value != Count) Slider.Value = Count;
        GameUtility.SetText(CountText, Count);
        var (held, each) = (Player.Stamina, mQuest!.RequiredApWithPlayerLv(Player.Lv));
        if (MapEvents.ModeOf(mQuest) is { BossChallengeItemParam: { } writ } boss)
        {
            (held, each) = (Player.GetItemAmount(writ.iname), boss.BossChallengeItemNum);
            GameUtility.SetText(CostName, writ.name);
            GameUtility.SetGameObjectActive(StaminaSign, false);
            GameUtility.SetGameObjectActive(WritSign, true);
            Showing.LoadPicture(WritSign, AssetPath.ItemIcon(writ));
        }
        bool isShort = held < Count * each;
        GameUtility.SetText(CostText, isShort ? Written.Of(held, Count * each) : Change(held, Count * each));
        foreach (var text in new[] { CostText, CountText }) if (text) text!.Color = text.Color with { A = isShort ? 0.5f : 1 };
        GameUtility.SetText(TicketText, Change(mLastTicketCount, Count));
        GameUtility.SetButtonIntaractable(AddButton, Count < mCountMax);
        GameUtility.SetButtonIntaractable(SubButton, Count > 1);

        static string Change(int before, int spent) => $"{Written.Number(before)} → {Written.Number(before - spent)}";
    }
}
