/*
 * Components that draw the state of a chapter bound to their game object: tries used, strength
 * lock, or key. UpdateValue looks the data up again on each call, so a caller changes the binding
 * and then calls it. EventQuestBanner.ShowTries holds the counter rules, and
 * CombatPowerQuestBanner shares them. KeyQuestBanner works from a bound KeyItem as well as the
 * chapter.
 */
namespace VIDA;

/// <summary>How often the bound chapter was played today. Where a chapter above it sets the limit, that one counts.</summary>
public class EventQuestBanner : Component, IGameParameter
{
    public GameObject? Lock, Counter;
    public Label? CounterText, CounterLimitText;

    private bool m_HideChallengeCounter;

    /// <summary>
    /// Stores the flag without redrawing; it shows at the next UpdateValue.
    /// </summary>
    public void SetHideChallengeCounter(bool hides) => m_HideChallengeCounter = hides;

    public virtual void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ChapterParam>(GameObject, null) is { } chapter) ShowTries(chapter, m_HideChallengeCounter, Lock, Counter, CounterText, CounterLimitText);
    }

    internal static void ShowTries(ChapterParam chapter, bool hides, GameObject? over, GameObject? counter, Label? used, Label? most)
    {
        // Whether there is a limit is asked of the chapter itself, while the numbers below come
        // from limited, which may be another chapter.
        bool isLimited = !hides && chapter.ChallengeLimitCount() > 0, isOpen = chapter.CheckEnableChallange(out var limited);
        GameUtility.SetGameObjectActive(over, isLimited && !isOpen);
        GameUtility.SetGameObjectActive(counter, isLimited);
        // The texts keep their old values here, which does not show when the counter has just been
        // hidden.
        if (!isLimited || limited is null) return;
        GameUtility.SetText(used, limited.challengeCount);
        GameUtility.SetText(most, limited.ChallengeLimitCount());
    }

    protected override void Awake() => UpdateValue();
}

/// <summary>A lock on a chapter that asks for a stronger crew.</summary>
public class CombatPowerQuestBanner : BaseIcon
{
    public GameObject? CombatPowerLock, ChallengeCountLock, Counter;
    public Label? CounterText, CounterLimitText;
    public QuestTimeLimit? QuestTimer;

    private bool mHideChallengeCounter;

    public override bool HasTooltip => false;

    public void SetHideChallengeCounter(bool hides) => mHideChallengeCounter = hides;

    public override void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ChapterParam>(GameObject, null) is { } chapter)
        {
            bool isTooWeak = chapter.IsCombatPowerQuest() && !chapter.UnLockCombatPowerConditions();
            GameUtility.SetGameObjectActive(CombatPowerLock, isTooWeak);
            // A chapter that is too weakly met hides its tries, so the strength lock and the tries
            // lock are not shown together.
            EventQuestBanner.ShowTries(chapter, isTooWeak || mHideChallengeCounter, ChallengeCountLock, Counter, CounterText, CounterLimitText);
        }
        // Runs even when no chapter is bound.
        QuestTimer.OrNull()?.UpdateValue();
    }
}

/// <summary>The key that opens a chapter: how many it takes, and how many the player has. It goes once the chapter is open.</summary>
public class KeyQuestBanner : BaseIcon
{
    public GameObject? IconRoot, Locked;
    public RawImage? Icon;
    public Image? Frame;
    public Label? UseNum, Amount;
    public QuestTimeLimit? QuestTimer;

    public override bool HasTooltip => false;

    public override void UpdateValue()
    {
        var key = DataSource.FindDataOfClass<KeyItem>(GameObject, null);
        if (key is not null && GameManager.Instance.GetItemParam(key.iname) is { } item)
        {
            if (Icon) Icon!.Texture = AssetManager.Load<Texture2D>(AssetPath.ItemIcon(item)!);
            Frame.OrNull()?.Sprite = GameSettings.Instance.GetItemFrame(item);
            GameUtility.SetText(UseNum, key.num);
            GameUtility.SetText(Amount, GameManager.Instance.Player.GetItemAmount(key.iname));
        }
        // No key means nothing to unlock, so it counts as open. With a key but no bound chapter it
        // counts as locked, since && binds before ||.
        bool isOpen = key is null || DataSource.FindDataOfClass<ChapterParam>(GameObject, null) is { } chapter && chapter.IsKeyQuest() && chapter.IsKeyUnlock(Network.GetServerTime());
        GameUtility.SetGameObjectActive(Locked, !isOpen);
        GameUtility.SetGameObjectActive(IconRoot, !isOpen);
        QuestTimer.OrNull()?.UpdateValue();
    }
}
