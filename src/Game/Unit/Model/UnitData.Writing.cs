/*
 * Serialize wraps the texts yielded by Members into one object, and jobs, cards, runes and
 * abilities each add their own nested text. Optional parts leave their key out instead of writing
 * null. Some helpers return a finished member and others only a value, so the two kinds must not
 * be mixed up. Nothing here changes the unit.
 */
namespace VIDA;

// The unit as JSON text: for copies of it, and for other players.
public partial class UnitData
{
    public string Serialize() => JsonText.Object(Members());

    private IEnumerable<string> Members()
    {
        yield return JsonText.Member("iid", mUniqueID);
        yield return JsonText.Text("iname", mUnitParam.iname);
        yield return JsonText.Member("rare", mRarity);
        yield return JsonText.Member("plus", mAwakeLv);
        yield return JsonText.Member("lv", mLv);
        yield return JsonText.Member("exp", mExp);
        yield return JsonText.Member("fav", mFavorite);
        yield return JsonText.Member("rental", mIsRental);
        yield return JsonText.Member("favpoint", mRentalFavoritePoint);
        yield return JsonText.Text("rental_iname", mRentalIname);
        if (mMasterAbility != null) yield return JsonText.Member("abil", JsonText.Object(MembersOf(mMasterAbility)));
        if (mCollaboAbility != null)
        {
            // A collaboration ability without a skill list still gets an empty skills array.
            var skills = (mCollaboAbility.Skills ?? []).Select(skill => JsonText.Object(JsonText.Text("iname", skill.SkillID)));
            yield return JsonText.Member("c_abil", JsonText.Object([.. MembersOf(mCollaboAbility), JsonText.Array("skills", skills)]));
        }
        // Gathers three sources into one list of names. Null lists count as empty, and OfType
        // drops the leader skill when there is none.
        var unlocks = (mUnlockedAbilitys ?? []).Concat(mUnlockedSkills ?? []).Append(mUnlockedLeaderSkill)
            .OfType<QuestClearUnlockUnitDataParam>().Select(unlock => JsonText.Quote(unlock.iname)).ToList();
        if (unlocks.Count > 0) yield return JsonText.Array("quest_clear_unlocks", unlocks);
        if (JobCount > 0) yield return JsonText.Array("jobs", PresentJobs.Select(job => job.Serialize()));
        // A current job whose id is 0 counts as no selection.
        if (CurrentJob is { UniqueID: not 0 } current) yield return JsonText.Member("select", JsonText.Object(SelectionOf(current)));
        if (mTobiraData.Count > 0)
        {
            // This text is yielded without a key around it, so it must already be a complete
            // member. The same holds for mInvalidSkill and mTruthEquipmentData below.
            yield return TobiraUtility.ToJsonString(mTobiraData);
            // Door abilities are written only alongside door data.
            if (mTobiraMasterAbilitys.Count > 0)
            {
                yield return JsonText.Array("door_abils", mTobiraMasterAbilitys.Select(ability => JsonText.Object(
                    JsonText.Member("iid", ability.UniqueID), JsonText.Member("exp", ability.Exp), JsonText.Text("iname", ability.AbilityID))));
            }
        }
        yield return JsonText.Array("concept_cards", mConceptCards.Select(CardText));
        // Empty rune slots are dropped, so a rune's place in the array is not its slot number; the
        // cards above do keep their places.
        yield return JsonText.Array("runes", mEquipRunes.OfType<RuneData>().Select(rune => RecordJson.Write(rune.Serialize())));
        yield return mInvalidSkill.Serialize();
        if (mAdvDataBaseList != null) yield return JsonText.Array("adv_dbs", mAdvDataBaseList.Select(area => RecordJson.Write(area.Serialize())));
        if (mBondDataList != null) yield return JsonText.Array("bonds", mBondDataList.Select(bond => RecordJson.Write(bond.Serialize())));
        if (mTruthEquipmentData != null) yield return mTruthEquipmentData.Serialize();
    }

    /// <summary>
    /// JobData uses this too, so a change here alters the learnt abilities of each job as well.
    /// </summary>
    internal static IEnumerable<string> MembersOf(AbilityData ability) =>
        [JsonText.Member("iid", ability.UniqueID), JsonText.Text("iname", ability.AbilityID), JsonText.Member("exp", ability.Exp)];

    private IEnumerable<string> SelectionOf(JobData current)
    {
        yield return JsonText.Member("job", current.UniqueID);
        if (mPartyJobs is not { Length: > 0 }) yield break;
        // The index in mPartyJobs is the party type and the value is the job id, with 0 for no
        // choice. For [0, 57, 0] one entry is written, with the name of party type 1 and jiid 57.
        yield return JsonText.Array("quests", mPartyJobs.Index().Where(choice => choice.Item != 0).Select(choice => JsonText.Object(
            JsonText.Text("qtype", PartyData.GetStringFromPartyType((PlayerPartyTypes)choice.Index)), JsonText.Member("jiid", choice.Item))));
    }

    /// <summary>
    /// An empty slot becomes {"iid":0}, which keeps the cards behind it in position. The
    /// leaderskill value belongs to the unit, so all its cards carry the same one.
    /// </summary>
    private string CardText(ConceptCardData? card) => card == null
        ? JsonText.Object(JsonText.Member("iid", 0))
        : JsonText.Object(
            JsonText.Member("iid", card.UniqueID),
            JsonText.Text("iname", card.Param.iname),
            JsonText.Member("exp", card.Exp),
            JsonText.Member("trust", card.Trust),
            JsonText.Member("fav", card.Favorite),
            JsonText.Member("is_new", 0),
            JsonText.Member("trust_bonus", card.TrustBonus),
            JsonText.Member("plus", card.AwakeCount),
            JsonText.Member("leaderskill", mLeaderSkillIsConceptCard));
}
