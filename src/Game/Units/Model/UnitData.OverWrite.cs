/*
 * Dresses a unit in a stored loadout: job, ability slots, artifacts, cards and runes. The job goes
 * first, because abilities and artifacts are written to whichever job is then current, and
 * CalcStatus runs last so that the stats follow from the finished set. Artifacts, runes and cards
 * are looked up by unique ID among the player's own.
 */
namespace VIDA;

public partial class UnitData
{
    /// <summary>Puts a loadout into this unit, which must be a copy.</summary>
    public void OverWrite(UnitOverWriteData? data, eOverWritePartyType type)
    {
        if (data == null) return;
        var player = GameManager.Instance.Player;
        var jobIndex = Array.FindIndex(mJobs ?? [], job => job?.UniqueID == data.JobUniqueID);
        // An ID that matches no job leaves the current one in place, and it takes the loadout.
        if (jobIndex >= 0) SetJobIndex(jobIndex);

        var current = CurrentJob;
        var abilities = data.Abilities ?? [];
        // An ID of 0 empties its slot; slots past the end of the saved array keep their ability.
        for (var i = 0; i < Math.Min(abilities.Length, current?.AbilitySlots.Length ?? 0); i++)
            current!.SetAbilitySlot(i, abilities[i] == 0 ? null : GetAbilityData(abilities[i]));
        UpdateUnitBattleAbilityAll(mJobIndex);

        foreach (var job in PresentJobs)
        {
            for (var i = 0; i < job.Artifacts.Length; i++) job.SetEquipArtifact(i, null, is_force: true);
        }
        var artifacts = data.Artifacts ?? [];
        for (var i = 0; i < Math.Min(artifacts.Length, current?.Artifacts.Length ?? 0); i++)
            current!.SetEquipArtifact(i, player.FindArtifactByUniqueID(artifacts[i]), is_force: true);

        var cards = data.ConceptCards ?? [];
        // Runs over every card slot, so a short list empties the rest.
        for (var i = 0; i < ConceptCardSlots; i++) SetConceptCardByIndex(i, OwnCopy(cards.ElementAtOrDefault(i)));
        mLeaderSkillIsConceptCard = data.LeaderSkillIsConceptCard && !UnitOverWriteUtility.IsSupportPartyType(type);

        var runes = data.Runes ?? [];
        for (var i = 0; i < Math.Min(runes.Length, mEquipRunes.Length); i++)
        {
            mEquipRunes[i] = player.FindRuneByUniqueID(runes[i]);
            // Slot numbers start at 1, array positions at 0.
            mEquipRunes[i]?.SetOverWriteSlotIndex(i + 1);
        }
        if (data.InvalidSkill != null) mInvalidSkill = data.InvalidSkill;
        CalcStatus();

        ConceptCardData? OwnCopy(ConceptCardData? card)
        {
            if (card == null) return null;
            if (player.FindConceptCardByUniqueID(card.UniqueID) is { } owned) return owned.Clone();
            DebugUtility.LogError($"真理想札データが見つからなかった。⇒ iid:{card.UniqueID}({card.Param?.iname})");
            return null;
        }
    }
}
