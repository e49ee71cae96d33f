/*
 * Holds the tally of a battle: its outcome, experience, currencies, loot and what was used or
 * learnt on the way. It is plain data without checks, and other methods of BattleCore add to it
 * step by step, so lists and gold grow with each reward.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    public enum QuestResult
    {
        /// <summary>
        /// As the value 0 this is what a new Record starts with, so a result that nobody has set
        /// reads as undecided.
        /// </summary>
        Pending = 0,
        Win = 1,
        Lose = 2,
        Retreat = 3,
        Draw = 4,
    }

    /// <summary>What a battle has brought so far; the scene sends it to the server and shows it afterwards.</summary>
    public partial class Record
    {
        public QuestResult result;
        public int playerexp;
        public int unitexp;
        public int gold;
        public int chain;
        public int multicoin;
        public int pvpcoin;
        public List<UnitParam> units = new(4);
        public List<DropItemParam> items = new(4);
        public List<ArtifactParam> artifacts = new(4);

        /// <summary>Missions fulfilled for the first time, a bit each.</summary>
        public int bonusFlags;

        /// <summary>Missions fulfilled in this battle, a bit each.</summary>
        public int allBonusFlags;
        public int bonusCount;
        public int seasonPts;
        public List<int> takeoverProgressList = [];
        /// <summary>
        /// This and the two arrays below have one entry per enemy slot, counted from
        /// mNpcStartIndex: 1 where something was gained, else 0. They are created when drops or
        /// thefts are first gathered.
        /// </summary>
        public int[] drops;
        public int[] item_steals;
        public int[] gold_steals;
        public Dictionary<string, int> used_items = [];
        public List<RuneData> runes_detail = [];
        public List<InspSkill> mInspSkillInsList = [];
        public List<InspSkill> mInspSkillUseList = [];
        public List<InspResult> mInspResultInspList = [];
        public List<InspResult> mInspResultLvUpList = [];
        public Json_Gift[]? mGenesisBossResultRewards;
        public Json_Gift[]? mAdvanceBossResultRewards;
        public bool mIsUseAutoPlayMode;

        /// <summary>
        /// Looks at these five only. A record with nothing but artifacts, runes or pvpcoin still
        /// counts as zero.
        /// </summary>
        public bool IsZero => gold == 0 && playerexp == 0 && unitexp == 0 && multicoin == 0 && items.Count == 0;

        public sealed class InspSkill(UnitData unitData, Unit.UnitInsp insp)
        {
            public UnitData mUnitData = unitData;
            public List<Unit.UnitInsp> mUnitInspList = [insp];
        }

        public sealed class InspResult(UnitData unitData, ArtifactData artifactData, AbilityData abilityData)
        {
            public UnitData mUnitData = unitData;
            public ArtifactData mArtifactData = artifactData;
            public AbilityData mAbilityData = abilityData;
        }
    }
}
