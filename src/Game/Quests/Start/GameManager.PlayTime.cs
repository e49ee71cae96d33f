/*
 * Measures how long a battle lasts by noting the clock at its start and end.
 */
namespace VIDA;

public partial class GameManager
{
    private QuestTime mQuestPlayTime;

    /// <summary>When a measured battle began and ended.</summary>
    public struct QuestTime
    {
        public float start;
        public float end;
    }

    /// <summary>
    /// Also clears the end, so an older one can't count.
    /// </summary>
    public void StartQuestPlayTime() => mQuestPlayTime = new QuestTime { start = Clock.Now };

    public void EndQuestPlayTime() => mQuestPlayTime.end = Clock.Now;

    /// <summary>
    /// Start 10 and end 70 give 60; 0 while either is missing.
    /// </summary>
    public float GetQuestPlayTime() => mQuestPlayTime is { start: > 0, end: > 0 } time ? time.end - time.start : 0;

    public void ResetQuestPlayTime() => mQuestPlayTime = default;
}
