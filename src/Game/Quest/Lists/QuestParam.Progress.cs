/*
 * Holds a quest's fixed traits next to the player's progress on it, and reads the traits from
 * JSON.
 */
namespace VIDA;

public partial class QuestParam
{
    public QuestDifficulties difficulty;
    public QuestStates state;
    public short multi;
    /// <summary>
    /// A set of flags, not a count: with the first and third missions done, bits 0 and 2 make 5.
    /// </summary>
    public int clear_missions; // one bit for each mission of the quest
    public short dailyCount;
    public short dailyReset;
    public int dayReset;
    public long start;
    public long end;
    public ChapterParam? Chapter;

    public string? ChapterID => Chapter?.iname;
    public bool IsStory => type == QuestTypes.Story;
    public bool IsMulti => multi != 0;

    /// <summary>
    /// Leaves state, clear_missions, the daily counts, start, end and Chapter as they were, so
    /// reading the traits again does not wipe progress.
    /// </summary>
    public void Deserialize(JSON_QuestParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        name = json.name;
        cond = json.cond;
        type = (QuestTypes)json.type;
        difficulty = (QuestDifficulties)json.mode;
        multi = (short)json.multi;
        dayReset = json.dayreset;
    }

    /// <summary>Whether what the quest asks for first is done.</summary>
    public bool IsQuestCondition() => throw new NotImplementedException();

    public bool IsDateUnlock(long serverTime = -1) => throw new NotImplementedException();

    public bool IsAvailable() => throw new NotImplementedException();

    public bool CheckEnableChallange() => throw new NotImplementedException();

    public int GetChallangeCount() => dailyCount;

    /// <summary>
    /// The count must fit a short, as the cast keeps only 16 bits.
    /// </summary>
    public void SetChallangeCount(int count) => dailyCount = (short)count;
}
