/*
 * Checks the level lock, the challenge period and that the chapter exists, in that order, and
 * writes the selection to GlobalVars only when all three pass, so false means the former selection
 * still stands.
 */
namespace VIDA;

public partial class ChapterParam
{
    /// <summary>Leads to a chapter of the quests that are played for points.</summary>
    public static bool TransSectionGotoPointQuest(string chapter_id, UIUtility.DialogResultEvent? callback)
    {
        var hub = GameManager.Instance;
        if (LevelLock.ShowLockMessage(hub.Player.Lv, hub.Player.VipRank, UnlockTargets.DragonGod)) return false;
        if (!DragonGodParam.IsChallengePeriod())
        {
            // The callback goes only with this message; no other outcome uses it.
            UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_UNAVAILABLE"), callback);
            return false;
        }
        if (hub.FindArea(chapter_id) is not { } chapter) return false;
        GlobalVars.SelectedPointQuestArea.Set(chapter.section);
        GlobalVars.SelectedChapter.Set(chapter_id);
        GlobalVars.SelectedQuestID = "";
        return true;
    }
}
