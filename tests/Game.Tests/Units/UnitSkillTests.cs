/*
 * Checks which skills a unit can use in battle and how their values grow. The constructor defines
 * an ability with SK_SPARK at rank 1 and SK_FLAME at rank 3; Caster makes a record that has
 * learned and selected it, and SkillsOf lists the result. The tests then replace SK_SPARK with
 * SK_BLAZE, by a cleared quest or by a worn artifact.
 */
namespace VIDA.Tests.Units;

public class UnitSkillTests : UnitTest
{
    public UnitSkillTests()
    {
        Json.Skill = [.. Json.Skill, Active("SK_SPARK"), Active("SK_FLAME"), Active("SK_BLAZE")];
        Json.Ability =
        [
            new JSON_AbilityParam
            {
                iname = "AB_FIRE", name = "Fire", slot = (int)EAbilitySlot.Action, cap = 5, skl1 = "SK_SPARK", lv1 = 1, skl2 = "SK_FLAME", lv2 = 3,
            },
        ];
    }

    [Theory]
    [InlineData(1, "SK_SPARK")]
    [InlineData(2, "SK_SPARK", "SK_FLAME")]
    [InlineData(1000, "SK_SPARK", "SK_FLAME")]
    public void Abilities_teach_by_rank(int experience, params string[] skills) =>
        Assert.Equal(skills, SkillsOf(Read(Caster(experience))));

    [Fact]
    public void A_quest_puts_a_skill_in_the_place_of_another()
    {
        Json.QuestClearUnlockUnitData =
        [
            new JSON_QuestClearUnlockUnitDataParam
            {
                iname = "QU", uid = "UN_ROVAN", type = (int)QuestClearUnlockUnitDataParam.EUnlockTypes.Skill, parent_id = "AB_FIRE",
                old_id = "SK_SPARK", new_id = "SK_BLAZE",
            },
        ];
        var record = Caster(experience: 20);
        // The unlock works through the record: the unit has to list QU, and the entry has to match
        // its uid and the ability in parent_id.
        record.quest_clear_unlocks = ["QU"];

        // The new skill stands where the old one stood, so the order is checked too.
        Assert.Equal(["SK_BLAZE", "SK_FLAME"], SkillsOf(Read(record)));
    }

    [Fact]
    public void A_worn_artifact_changes_what_a_skill_is()
    {
        Artifact("AF_TORCH", Passive("TORCH", (ParamTypes.Atk, Add, 1)));
        Json.SkillAbilityDerive =
        [
            new JSON_SkillAbilityDeriveParam
            {
                iname = "SAD", trig_type_1 = (int)ESkillAbilityDeriveConds.EquipArtifact, trig_iname_1 = "AF_TORCH",
                base_skills = ["SK_SPARK"], derive_skills = ["SK_BLAZE"],
            },
        ];
        var record = Caster(experience: 20);
        // Reading the record without the artifact first shows that the rule in the master data
        // does nothing by itself.
        Assert.Equal(["SK_SPARK", "SK_FLAME"], SkillsOf(Read(record)));

        record.jobs[0].artis = [new Json_Artifact { iid = 1, iname = "AF_TORCH" }];
        // Owning the artifact and wearing it are separate entries, and the selection refers to its
        // iid.
        record.jobs[0].select.artifacts = [1];
        var unit = Read(record);

        Assert.Equal(["SK_BLAZE", "SK_FLAME"], SkillsOf(unit));
        // The derived skill remembers the one it came from.
        Assert.Equal("SK_SPARK", unit.BattleSkills.Find(skill => skill.SkillID == "SK_BLAZE")!.m_BaseSkillIname);
    }

    [Theory]
    [InlineData(5, 10, 8, 5, 5, 50)] // the skill's own cap counts, if it has one
    [InlineData(0, 0, 3, 1, 1, 10)]
    [InlineData(0, 5, 3, 3, 5, 30)]
    [InlineData(0, 5, 0, 0, 5, 10)]
    public void Values_grow_with_the_rank(int ownCap, int cap, int rank, int expectedRank, int expectedCap, int value)
    {
        Json.Skill = [new JSON_SkillParam { iname = "SK", cap = ownCap, eff_val_ini = 10, eff_val_max = 50 }];
        // The skill list was replaced outright, so no job may be left whose atkskl names a skill
        // that is gone.
        Json.Job = [];
        LoadMaster();
        var skill = new SkillData();
        skill.Setup("SK", rank, cap);

        // The value runs from 10 at rank 1 to 50 at the cap: rank 3 of 5 gives 10 + 40 * 2 / 4 =
        // 30. Rank 8 is cut to the skill's own cap of 5, and without any cap 1 is used. Rank 0
        // stays 0 but has the value of rank 1.
        Assert.Equal((expectedRank, expectedCap, value), (skill.Rank, skill.GetRankCap(), skill.EffectValue));
    }

    private static JSON_SkillParam Active(string iname) => new() { iname = iname, type = (int)ESkillType.Skill, timing = (int)ESkillTiming.Used };

    private static Json_Unit Caster(int experience)
    {
        var record = Record();
        record.jobs[0].abils = [new Json_Ability { iid = 9, iname = "AB_FIRE", exp = experience }];
        // The 9 has to equal the iid of the ability above, or it wouldn't be selected.
        record.jobs[0].select = new Json_JobSelectable { abils = [9] };
        return record;
    }

    private static IEnumerable<string?> SkillsOf(UnitData unit) => unit.BattleSkills.Select(skill => skill.SkillID);
}
