namespace VIDA;

/// <summary>Asks how many times a quest is to be skipped, and shows what that takes.</summary>
public class RaidSettingsWindow : Widget
{
    public Slider? Slider;
    public Label? CountText, CostName, CostText, TicketText;
    public VIDA_Button? AddButton, SubButton;
    public GameObject? StaminaSign;

    /// <summary>What is left of the day's tries, for quests that have some in common.</summary>
    public GameObject? StoryExChallengeCount;

    [NonSerialized] public Action<RaidSettingsWindow>? OnAccept;

    private QuestParam? mQuest;
    private int mCountMax = 1;

    public int Count { get; private set; } = 1;

    public void Setup(QuestParam quest, int count, int most)
    {
        (mQuest, mCountMax) = (quest, Math.Max(most, 1));
        GameUtility.SetGameObjectActive(StoryExChallengeCount, quest.IsStoryExtra);
        if (Slider) (Slider!.Min, Slider.Max) = (mCountMax > 1 ? 1 : 0, mCountMax);
        Set(count);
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

    private void Set(int count)
    {
        Count = Math.Clamp(count, 1, mCountMax);
        if (Slider && (int)Slider!.Value != Count) Slider.Value = Count;
        int tickets = Player.GetItemAmount(mQuest!.ticket);
        GameUtility.SetText(CountText, $"{Count}");
        var (held, each) = (Player.Stamina, mQuest.RequiredApWithPlayerLv(Player.Lv));
        if (MapEvents.ModeOf(mQuest) is { BossChallengeItemParam: { } writ } boss)
        {
            (held, each) = (Player.GetItemAmount(writ.iname), boss.BossChallengeItemNum);
            GameUtility.SetText(CostName, writ.name);
            GameUtility.SetGameObjectActive(StaminaSign, false);
        }
        bool isShort = held < Count * each;
        GameUtility.SetText(CostText, isShort ? Written.Of(held, Count * each) : $"{held} → {held - Count * each}");
        foreach (var text in new[] { CostText, CountText }) if (text) text!.Color = text.Color with { A = isShort ? 0.5f : 1 };
        GameUtility.SetText(TicketText, $"{tickets} → {tickets - Count}");
        GameUtility.SetButtonIntaractable(AddButton, Count < mCountMax);
        GameUtility.SetButtonIntaractable(SubButton, Count > 1);
    }
}

/// <summary>Wins a quest so many times, for a ticket each.</summary>
public class ReqBtlComRaid(string iname, int ticket, Network.ResponseCallback response, int partyIndex) : WebAPI("btl/com/raid2", response,
    ("iname", iname), ("partyid", partyIndex < 0 ? null : partyIndex), ("req_at", Network.GetServerTime()), ("ticket", ticket));
