/*
 * Shows, after a victory, what it opened for the player's units. ShowUnlocks goes through the
 * units one popup at a time, while ShowEpisodes gathers the character quests and shows them
 * together. Both compare with what mResultData holds and skip units missing there.
 */
using System.Collections;

namespace VIDA;

// What the victory opened.
public partial class QuestResult
{
    /// <summary>Tells of abilities and skills that a unit may use from now on.</summary>
    public GameObject? Prefab_NewUnlock;

    private IEnumerator ShowUnlocks()
    {
        if (!Prefab_NewUnlock) yield break;
        // Works on a copy, because the loop waits for popups and the player's list could change
        // meanwhile.
        foreach (var unit in Hub.Player.Units?.ToArray() ?? [])
        {
            if (!mResultData.SkillUnlocks.TryGetValue(unit.UniqueID, out string? before)) continue;
            List<QuestClearUnlockUnitDataParam> news = [.. unit.UnlockedSkillDiff(before)];
            // The master ability is added by hand when this very quest grants it, but not for
            // story quests.
            if (unit.UnitParam is { ability.Length: > 0 } param && param.ma_quest == mQuestName && mCurrentQuest!.type != QuestTypes.Story)
                news.Add(new QuestClearUnlockUnitDataParam { type = QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility, add = true, new_id = param.ability });
            if (news.Count == 0) continue;
            var popup = Objects.Copy(Prefab_NewUnlock!);
            DataSource.Bind(popup, unit);
            DataSource.Bind(popup, news.ToArray());
            while (popup) yield return null;
        }
    }

    /// <summary>
    /// Levels must have an entry for each place in mUnits, as both are read with the same index.
    /// </summary>
    private void ShowEpisodes(int[] levels)
    {
        bool any = false;
        for (int i = 0; i < mUnits.Count; i++)
        {
            if (Hub.Player.FindUnitDataByUniqueID(mUnits[i].UniqueID) is not { } unit) continue;
            if (!mResultData.CharacterQuest.TryGetValue(unit.UniqueID, out var episode)) continue;
            if (!unit.IsOpenCharacterQuest() || !unit.OpenCharacterQuestOnQuestResult(episode.Param, levels[i])) continue;
            Hub.AddCharacterQuestPopup(unit);
            any = true;
        }
        if (any) Hub.ShowCharacterQuestPopup(GameSettings.Instance.CharacterQuest_Unlock);
    }
}
