/*
 * Holds the steps of the show that tell what the victory opened, called in turn by
 * PlayAnimationAsync. ShowFoundUnits and the popups of Tell hold the show until they are closed,
 * while ShowEpisodes only queues its popups and goes on. A unit's ability from this quest is told
 * by ShowUnlocks, or by ShowGifts if the quest is of the story, so the two don't repeat each
 * other.
 */
using System.Collections;

namespace VIDA;

// What the victory opened.
public partial class QuestResult
{
    /// <summary>Tells of abilities and skills that a unit may use from now on.</summary>
    public GameObject? Prefab_NewUnlock;

    /// <summary>Welcomes whoever was found in the battle.</summary>
    private IEnumerator ShowFoundUnits()
    {
        if (mResultData.GetUnits is not { } found) yield break;
        var welcome = GameObject.Add<UnitGetWindowController>();
        welcome.Init(found);
        while (!welcome.IsEnd) yield return null;
    }

    private IEnumerator ShowUnlocks()
    {
        // Runs over a copy, because the loop rests while popups are open and a change to the list
        // meanwhile would break it.
        foreach (var unit in Hub.Player.Units?.ToArray() ?? [])
        {
            // SkillUnlocks holds what a unit had unlocked before, and the difference to now is the
            // news. Units without an entry are passed over.
            if (!mResultData.SkillUnlocks.TryGetValue(unit.UniqueID, out string? before)) continue;
            List<QuestClearUnlockUnitDataParam> news = [.. unit.UnlockedSkillDiff(before)];
            if (unit.UnitParam is { ability.Length: > 0 } param && param.ma_quest == mQuestName && mCurrentQuest!.type != QuestTypes.Story)
                news.Add(new QuestClearUnlockUnitDataParam { type = QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility, add = true, new_id = param.ability });
            yield return Tell(unit, [.. news]);
        }
    }

    /// <summary>The story's own gifts are told last.</summary>
    private IEnumerator ShowGifts()
    {
        if (mCurrentQuest is not { type: QuestTypes.Story }) yield break;
        // Looks at the units of this battle, not at all the player's, and leaves out those that
        // already have a master ability.
        foreach (var unit in mUnits.Where(unit => unit.MasterAbility is null && unit.UnitParam is { ability.Length: > 0 } param && param.ma_quest == mQuestName).ToArray())
            yield return Tell(unit, new QuestClearUnlockUnitDataParam { type = QuestClearUnlockUnitDataParam.EUnlockTypes.Ability, add = true, new_id = unit.UnitParam.ability });
    }

    private IEnumerator Tell(UnitData unit, params QuestClearUnlockUnitDataParam[] news)
    {
        // Without news no popup is made, so the show doesn't stop for an empty one.
        if (news.Length > 0) yield return QuestClearUnlockPopup.Tell(Prefab_NewUnlock, unit, news);
    }

    private void ShowEpisodes(int[] levels)
    {
        bool any = false;
        for (int i = 0; i < mUnits.Count; i++)
        {
            if (Hub.Player.FindUnitDataByUniqueID(mUnits[i].UniqueID) is not { } unit) continue;
            if (!mResultData.CharacterQuest.TryGetValue(unit.UniqueID, out var episode)) continue;
            // levels[i] is the level before the battle, which lets the unit tell whether this
            // result opened the episode.
            if (!unit.IsOpenCharacterQuest() || !unit.OpenCharacterQuestOnQuestResult(episode.Param, levels[i])) continue;
            Hub.AddCharacterQuestPopup(unit);
            any = true;
        }
        // Shown once, after all units have been added.
        if (any) Hub.ShowCharacterQuestPopup(GameSettings.Instance.CharacterQuest_Unlock);
    }
}
