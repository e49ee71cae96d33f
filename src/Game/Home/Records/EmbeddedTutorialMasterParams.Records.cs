namespace VIDA;

public partial class EmbeddedTutorialMasterParams
{
    /// <summary>Puts records of one kind into their place.</summary>
    public static void SetParam<T>(List<object> records, ref T[] place) => place = [.. records.Cast<T>()];

    [Wire]
    public partial class JSON_EmbededMasterParam
    {
        public void Serialize<T>(List<object> records, ref T[] place) => SetParam(records, ref place);

        public JSON_UnitParam[] Unit;
        public JSON_JobSetParam[] JobSet;
        public JSON_JobParam[] Job;
        public JSON_ArtifactParam[] Artifact;
        public JSON_AbilityParam[] Ability;
        public JSON_SkillParam[] Skill;
        public JSON_BuffEffectParam[] Buff;
        public JSON_TrickParam[] Trick;
        public JSON_CondEffectParam[] Cond;
        public JSON_GrowParam[] Grow;
        public JSON_AIParam[] AI;
        public JSON_ItemParam[] Item;
        public JSON_UnitJobOverwriteParam[] UnitJobOverwrite;
        public JSON_WeaponParam[] Weapon;
        public JSON_TipsParam[] Tips;
        public JSON_GeoParam[] Geo;
        public JSON_FixParam[] Fix;
        public JSON_UnlockParam[] Unlock;
        public JSON_RarityParam[] Rarity;
        public JSON_PlayerParam[] Player;
        public int[] UnitLvTbl;
        public int[] PlayerLvTbl;
    }

    [Wire]
    public partial class JSON_EmbededQuestParam
    {
        public void Serialize<T>(List<object> records, ref T[] place) => SetParam(records, ref place);

        public JSON_SectionParam[] worlds;
        public JSON_ChapterParam[] areas;
        public JSON_QuestParam[] quests;
    }
}
