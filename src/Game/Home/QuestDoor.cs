namespace VIDA;

/// <summary>
/// Home's largest button: it says what there is to play next, and leads there. That is the story as long as it goes on, and then what does the crew most good.
/// </summary>
public class QuestDoor : Component, IGameParameter
{
    public Label? Goal;

    /// <summary>Events that open the story's quests, the day's round for shards, and events.</summary>
    public string ToStory = "", ToShards = "", ToEvents = "";

    // Where the button leads, unless that is where the story goes on.
    private QuestParam? named;

    // The map may have led to another part meanwhile.
    public void UpdateValue()
    {
        named = null;
        if (GameManager.Instance.CheckReleaseStoryPart()) Lead(ToStory, LocalizedText.Get("sys.HOME_NEW_PART"));
        else if (FlowNode_SelectLatestChapter.FindLatestQuest() is not { } next) return;
        else if (next.state != QuestStates.Cleared) Lead(ToStory, Named(next));
        else if (ShardRound.Waiting is > 0 and var waiting) Lead(ToShards, LocalizedText.Get("sys.HOME_SHARD_ROUND", waiting));
        else if ((named = FindTicket()) is not null) Lead(ToStory, LocalizedText.Get("sys.HOME_TICKET_STAR", QuestRow.NumberOf(named), named.SureTicket!.name));
        else if ((named = FindElite()) is not null) Lead(ToStory, LocalizedText.Get("sys.HOME_ELITE_QUEST", QuestRow.NumberOf(named), named.name));
        else Lead(ToEvents, LocalizedText.Get("sys.HOME_EVENTS"));
    }

    /// <summary>Has the list of quests open at the one that the button names. Where the story goes on, it opens by itself.</summary>
    public void Choose()
    {
        if (named is not null) QuestParam.TransSectionGotoStory(named.iname, null);
    }

    /// <summary>Each part of the story counts its chapters anew. The interlude has a name in place of a number.</summary>
    private static string Named(QuestParam quest) => quest.Chapter?.sectionParam switch
    {
        { storyPart: (int)GameManager.eStoryPart.Makuai } interlude => $"{interlude.name} · {quest.name}",
        { storyPart: > 1 and var part } => LocalizedText.Get("sys.HOME_NEXT_IN_PART", part, QuestRow.NumberOf(quest), quest.name),
        _ => LocalizedText.Get("sys.HOME_NEXT_QUEST", QuestRow.NumberOf(quest), quest.name),
    };

    /// <summary>The story's first quest that the crew has outgrown without having taken its ticket.</summary>
    private static QuestParam? FindTicket() =>
        Array.Find(GameManager.Instance.Player.AvailableQuests, static quest => quest is { IsStory: true, state: QuestStates.Cleared, SureTicket: not null });

    /// <summary>The first that the crew can win, and hasn't won yet.</summary>
    private static QuestParam? FindElite() => Array.Find(GameManager.Instance.Player.AvailableQuests,
        static quest => quest is { IsStoryElite: true, state: not QuestStates.Cleared } && quest.CanEnter() && quest.IsWithinReach && quest.CheckEnableChallange());

    private void Lead(string way, string words)
    {
        this.Get<ButtonEvent>()!.events[0].eventName = way;
        GameUtility.SetText(Goal, words);
    }
}
