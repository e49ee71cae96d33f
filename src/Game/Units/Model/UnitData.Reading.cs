/*
 * Deserialize fills a unit from its record: plain values first, then jobs, cards, doors,
 * abilities, leader skill and runes through the Read methods, and finally the ability lists and
 * stats derived from them. Most Read methods reset their own fields before filling them, so a unit
 * can be read again. The doors must be in place before the leader skill, which they can override.
 * The current job index must be set before the map effect ability, which comes from that job.
 */
namespace VIDA;

// Building the unit from its record. Later steps rely on what earlier ones set.
public partial class UnitData
{
    public void Deserialize(Json_Unit? json)
    {
        if (json == null) throw new InvalidJSONException();
        UpdateSyncTime();
        mUnitParam = Master.GetUnitParam(json.iname);
        mUniqueID = json.iid;
        // Keeps the rarity within the unit's own range: for a unit of 3 to 5, a recorded 1 becomes
        // 3 and a 6 becomes 5.
        mRarity = Math.Min(Math.Max(json.rare, mUnitParam.rare), mUnitParam.raremax);
        mAwakeLv = json.plus;
        mUnlockTobiraNum = TobiraUtility.GetUnlockTobiraNum(json.doors);
        mElement = (int)mUnitParam.element;
        mExp = json.exp;
        // The level is calculated once the experience is set; the level in the record is not read
        // here.
        mLv = CalcLevel();
        mFavorite = json.fav == 1;
        mSupportElement = (EElement)json.elem;
        if (json.concept_cards != null)
            mLeaderSkillIsConceptCard = json.concept_cards.Any(card => card is { IsEmptyDummyData: false, EnableLeaderSkill: true });

        ReadPartyJobs(json.select);
        ReadUnlocks(json.quest_clear_unlocks);
        ReadJobs(json);
        ReadCards(json.concept_cards);
        ReadDoors(json);
        ReadAbilities(json);
        ReadLeaderSkill();
        ReadRunes(json.runes);
        if (mUnitParam.TruthEquipmentParam != null && json.truth_equip_lv > 0)
        {
            mTruthEquipmentData = new TruthEquipmentData();
            mTruthEquipmentData.Setup(mUnitParam.iname, json.truth_equip_lv);
        }

        mUnitJobOverwriteParams = Master.GetUnitJobOverwriteParamsForUnit(mUnitParam.iname);
        DtuSetupSkillAbilityDerive();
        UpdateAvailableJobs();
        UpdateUnitLearnAbilityAll();
        UpdateUnitBattleAbilityAll();
        // A missing array gives a null list and an empty one an empty list, a difference that
        // Setup(UnitData) looks at when copying.
        mAdvDataBaseList = ReadAll<AdventureDataBase, JSON_AdventureDataBase>(json.adv_dbs, (area, source) => area.Deserialize(source));
        mBondDataList = ReadAll<BondData, Json_BondData>(json.bonds, (bond, source) => bond.Deserialize(source));
        CalcStatus();

        // The search fills only a null list, so without this reset a unit read anew would keep its
        // former quests.
        ResetCharacterQuestParams();
        FindCharacterQuestParams();
        mIsRental = json.rental == 1;
        mRentalFavoritePoint = json.favpoint;
        mRentalIname = json.rental_iname;
        mInvalidSkill.Deserialize(json.invalid_skills);
    }

    /// <summary>
    /// The array is indexed by party type and holds the unique ID of the chosen job; types that the
    /// record does not name stay 0. Without any choices it is null.
    /// </summary>
    private void ReadPartyJobs(Json_UnitSelectable? select)
    {
        mPartyJobs = null;
        if (select?.quests == null) return;
        mPartyJobs = new long[(int)PlayerPartyTypes.Max];
        foreach (var choice in select.quests)
        {
            if (!string.IsNullOrEmpty(choice.qtype)) mPartyJobs[(int)PartyData.GetPartyTypeFromString(choice.qtype)] = choice.jiid;
        }
    }

    private void ReadJobs(Json_Unit json)
    {
        mJobs = null;
        mJobIndex = 0;
        mMapEffectAbility = null;
        // A unit without job records fights with the default skill of its no_job_status, if it has
        // one.
        if (json.jobs == null)
        {
            SetupNormalAttack();
            return;
        }
        var records = AppendUnlockedJobs(json.jobs);
        SetSkinLockedJob(records);
        mJobs = [.. InOrderOfJobSets(records).Select(record =>
        {
            var job = new JobData();
            job.Deserialize(this, record);
            return job;
        })];
        // FindIndex gives -1 for an unknown job, which Max turns into 0, the first job.
        if (json.select != null) mJobIndex = Math.Max(Array.FindIndex(mJobs, job => job.UniqueID == json.select.job), 0);
        if (string.IsNullOrEmpty(CurrentJob?.Param.MapEffectAbility)) return;
        mMapEffectAbility = OwnAbility(AbilityData.UNIQUE_ID_MAP_EFFECT, CurrentJob.Param.MapEffectAbility, 0);
        mMapEffectAbility.UpdateLearningsSkill(false);
    }

    private void SetupNormalAttack()
    {
        mNormalAttackSkill = null;
        if (mUnitParam.no_job_status is not { } status) return;
        mNormalAttackSkill = new SkillData();
        mNormalAttackSkill.Setup(status.default_skill, 1);
    }

    /// <summary>Each job set takes the record of its job, or of the job that a class change made of it.</summary>
    private List<Json_Job> InOrderOfJobSets(Json_Job[] records)
    {
        // Records are taken out of this list as they are placed, so none is used twice.
        var left = records.ToList();
        var ordered = new List<Json_Job>(left.Count);
        var changes = ClassChangeSets;
        foreach (var start in mUnitParam.jobsets ?? [])
        {
            var seen = new HashSet<JobSetParam>();
            // Follows the class changes from the starting set until a job with a record turns up.
            // If set B has jobchange A and only B's job is recorded, B's record takes A's place.
            // The seen set ends the walk if the changes form a circle.
            for (var set = Master.GetJobSetParam(start); set != null && seen.Add(set); set = Array.Find(changes, s => s.jobchange == set.iname))
            {
                if (left.Find(record => record.iname == set.job) is not { } record) continue;
                left.Remove(record);
                ordered.Add(record);
                break;
            }
        }
        // Records that no job set claimed go to the end in their old order, so no job is lost.
        ordered.AddRange(left);
        return ordered;
    }

    private void ReadCards(JSON_ConceptCard[]? cards)
    {
        mConceptCards = new ConceptCardData?[ConceptCardSlots];
        for (var i = 0; i < Math.Min(cards?.Length ?? 0, ConceptCardSlots); i++)
        {
            // Dummy entries are skipped but still use up their index, so later cards keep their
            // slots.
            if (cards![i] is not { IsEmptyDummyData: false } source) continue;
            var card = new ConceptCardData();
            card.Deserialize(source);
            SetConceptCardByIndex(i, card);
        }
    }

    private void ReadDoors(Json_Unit json)
    {
        mTobiraData.Clear();
        foreach (var source in json.doors ?? [])
        {
            var door = new TobiraData();
            door.Setup(mUnitParam.iname, (TobiraParam.Category)source.category, source.lv);
            mTobiraData.Add(door);
        }
        mTobiraMasterAbilitys.Clear();
        foreach (var source in json.door_abils ?? [])
        {
            if (!string.IsNullOrEmpty(source?.iname)) mTobiraMasterAbilitys.Add(OwnAbility(source.iid, source.iname, source.exp));
        }
    }

    private void ReadAbilities(Json_Unit json)
    {
        mMasterAbility = string.IsNullOrEmpty(json.abil?.iname) ? null : OwnAbility(json.abil.iid, json.abil.iname, json.abil.exp);
        mCollaboAbility = null;
        if (string.IsNullOrEmpty(json.c_abil?.iname)) return;
        mCollaboAbility = OwnAbility(json.c_abil.iid, json.c_abil.iname, json.c_abil.exp);
        mCollaboAbility.UpdateLearningsSkillCollabo(json.c_abil.skills);
    }

    /// <summary>A door may have taught another leader skill, and so may a quest.</summary>
    private void ReadLeaderSkill()
    {
        var iname = TobiraUtility.GetOverwriteLeaderSkill(mTobiraData);
        // A door's leader skill wins, then the one unlocked by a quest, then the one belonging to
        // the rarity.
        if (string.IsNullOrEmpty(iname)) iname = mUnlockedLeaderSkill?.new_id ?? GetLeaderSkillIname(mRarity);
        mLeaderSkill = null;
        if (string.IsNullOrEmpty(iname)) return;
        mLeaderSkill = new SkillData();
        mLeaderSkill.Setup(iname, 1);
    }

    private void ReadRunes(Json_RuneData[]? runes)
    {
        Array.Clear(mEquipRunes);
        foreach (var source in runes ?? [])
        {
            // Slots in the record start at 1. The cast to uint turns slot 0, which gives -1, into
            // a huge number, so a single comparison drops slots that are too low or too high.
            if (source == null || (uint)(source.slot - 1) >= (uint)mEquipRunes.Length) continue;
            var rune = new RuneData();
            rune.Deserialize(source);
            mEquipRunes[source.slot - 1] = rune;
        }
    }

    private AbilityData OwnAbility(long iid, string iname, int exp)
    {
        var ability = new AbilityData();
        ability.Setup(this, iid, iname, exp);
        ability.IsNoneCategory = true;
        return ability;
    }

    /// <summary>
    /// Null stays null instead of becoming an empty list.
    /// </summary>
    private static List<T>? ReadAll<T, TJson>(TJson[]? json, Action<T, TJson> read) where T : new() => json?.Select(source =>
    {
        var item = new T();
        read(item, source);
        return item;
    }).ToList();
}
