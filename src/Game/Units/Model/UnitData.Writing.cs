/*
 * Writes the unit into a single JsonBuilder that Serialize opens, hands from helper to helper and
 * closes. Each helper adds members to the object that is open at the time and closes the brackets
 * it opened itself. Parts that the unit lacks are mostly left out, while cards and runes are
 * written even when empty.
 */
namespace VIDA;

// The unit as JSON text: for copies of it, and for other players.
public partial class UnitData
{
    public string Serialize()
    {
        var text = new JsonBuilder().Open('{')
            .Member("iid", mUniqueID).Text("iname", mUnitParam.iname).Member("rare", mRarity).Member("plus", mAwakeLv).Member("lv", mLv).Member("exp", mExp)
            .Member("fav", mFavorite).Member("rental", mIsRental).Member("favpoint", mRentalFavoritePoint).Text("rental_iname", mRentalIname);
        WriteAbilities(text);
        WriteJobs(text);
        WriteDoors(text);
        WriteBelongings(text);
        return text.Close('}').ToString();
    }

    /// <summary>What is between the brackets of an ability.</summary>
    internal static JsonBuilder Write(JsonBuilder text, AbilityData ability) =>
        text.Member("iid", ability.UniqueID).Text("iname", ability.AbilityID).Member("exp", ability.Exp);

    private void WriteAbilities(JsonBuilder text)
    {
        if (mMasterAbility != null) Write(text.Open("abil", '{'), mMasterAbility).Close('}');
        if (mCollaboAbility != null)
        {
            // Write leaves the bracket open, so the skills can still join the same object before
            // it is closed.
            Write(text.Open("c_abil", '{'), mCollaboAbility).Open("skills", '[');
            foreach (var skill in mCollaboAbility.Skills ?? []) text.Open('{').Text("iname", skill.SkillID).Close('}');
            text.Close(']').Close('}');
        }
        // The three kinds go into one list of inames without their type, which ReadUnlocks can
        // take from the master data again.
        var unlocks = (mUnlockedAbilitys ?? []).Concat(mUnlockedSkills ?? []).Append(mUnlockedLeaderSkill).OfType<QuestClearUnlockUnitDataParam>().ToList();
        if (unlocks.Count == 0) return;
        text.Open("quest_clear_unlocks", '[');
        foreach (var unlock in unlocks) text.Item(JsonText.Quote(unlock.iname));
        text.Close(']');
    }

    private void WriteJobs(JsonBuilder text)
    {
        if (JobCount > 0)
        {
            text.Open("jobs", '[');
            foreach (var job in PresentJobs) job.Write(text);
            text.Close(']');
        }
        // Without a current job that has an id, the choices for the parties are left out too, as
        // they stand inside "select".
        if (CurrentJob is not { UniqueID: not 0 } current) return;
        text.Open("select", '{').Member("job", current.UniqueID);
        if (mPartyJobs is { Length: > 0 } choices)
        {
            text.Open("quests", '[');
            // The position in the array is the party type, and 0 means no choice: from 0, 7 only
            // type 1 is written, with jiid 7.
            foreach (var (kind, job) in choices.Index())
                if (job != 0) text.Open('{').Text("qtype", PartyData.GetStringFromPartyType((PlayerPartyTypes)kind)).Member("jiid", job).Close('}');
            text.Close(']');
        }
        text.Close('}');
    }

    private void WriteDoors(JsonBuilder text)
    {
        if (mTobiraData.Count == 0) return;
        // No key is given here, so the text has to bring its own.
        text.Item(TobiraUtility.ToJsonString(mTobiraData));
        // Abilities of doors are written only along with doors; the return above skips them
        // otherwise.
        if (mTobiraMasterAbilitys.Count == 0) return;
        text.Open("door_abils", '[');
        foreach (var ability in mTobiraMasterAbilitys) text.Open('{').Member("iid", ability.UniqueID).Member("exp", ability.Exp).Text("iname", ability.AbilityID).Close('}');
        text.Close(']');
    }

    private void WriteBelongings(JsonBuilder text)
    {
        text.Open("concept_cards", '[');
        // An empty slot is written as iid 0, so the cards after it keep their positions. Runes
        // below skip empty slots instead.
        foreach (var card in mConceptCards) WriteCard(text.Open('{'), card).Close('}');
        WriteRecords(text.Close(']'), "runes", mEquipRunes.OfType<RuneData>().Select(static rune => rune.Serialize()));
        text.Item(mInvalidSkill.Serialize());
        // Null leaves the key out, while an empty list gives an empty array, so the two stay
        // distinct in the text.
        if (mAdvDataBaseList != null) WriteRecords(text, "adv_dbs", mAdvDataBaseList.Select(static area => area.Serialize()));
        if (mBondDataList != null) WriteRecords(text, "bonds", mBondDataList.Select(static bond => bond.Serialize()));
        if (mTruthEquipmentData != null) text.Item(mTruthEquipmentData.Serialize());
    }

    private static void WriteRecords(JsonBuilder text, string key, IEnumerable<object> records)
    {
        text.Open(key, '[');
        foreach (object record in records) text.Item(RecordJson.Write(record));
        text.Close(']');
    }

    /// <summary>
    /// The leaderskill flag belongs to the unit, so every card present carries the same value.
    /// </summary>
    private JsonBuilder WriteCard(JsonBuilder text, ConceptCardData? card) => card == null
        ? text.Member("iid", 0)
        : text.Member("iid", card.UniqueID).Text("iname", card.Param.iname).Member("exp", card.Exp).Member("trust", card.Trust).Member("fav", card.Favorite)
            .Member("is_new", 0).Member("trust_bonus", card.TrustBonus).Member("plus", card.AwakeCount).Member("leaderskill", mLeaderSkillIsConceptCard);
}
