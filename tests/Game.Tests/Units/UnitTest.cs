/*
 * Builds the master data that unit tests run on and turns a server record into a UnitData. The
 * constructor fills the tables of Json with one unit, its job, skill and level tables; a derived
 * test then adds to them through Passive, Artifact and Equipment or by writing to Json itself.
 * Read comes last, because it loads those tables and only then deserializes the record. The
 * entries refer to each other by iname, so a renamed entry must be renamed wherever it is used.
 */
using VIDA.Tests.Data;

namespace VIDA.Tests.Units;

/// <summary>A small world: one fire unit with a sword job, and what a test adds before it asks for the unit.</summary>
public abstract class UnitTest : DataTest
{
    /// <summary>
    /// Cast to int so that tests can write them straight into the Calc part of the values given to
    /// Passive.
    /// </summary>
    protected const int Add = (int)SkillParamCalcTypes.Add;
    protected const int Scale = (int)SkillParamCalcTypes.Scale;

    /// <summary>
    /// Thirty entries: 0 for the first level, then 29 times 10. All six card tables hold this same
    /// array, so a test that wants other numbers must assign a new array and not write into this
    /// one.
    /// </summary>
    private static readonly int[] CardLevels = [0, .. Enumerable.Repeat(10, 29)];

    protected UnitTest()
    {
        Json.Fix[0].conceptcard_slot2_dec_rate = [50, 30];
        Json.Unit =
        [
            new JSON_UnitParam
            {
                iname = "UN_ROVAN", name = "Rovan", grow = "GR_STEADY", jobsets = ["JS_SWORD"], elem = (int)EElement.Fire, rare = 1, raremax = 4,
                piece = "IT_PIECE_ROVAN", jt = 1, hp = 100, atk = 50, def = 20, spd = 10, mhp = 1000, matk = 250, mdef = 100, mspd = 60,
            },
        ];
        Json.Grow = [new JSON_GrowParam { type = "GR_STEADY", curve = [Point(51, 100)] }];
        // Entry i gives unitcap 10, 20, 30, 40, 50, jobcap 3, 5, 7, 9, 11 and awakecap 0, 5, 10,
        // 15, 20.
        Json.Rarity = [.. Enumerable.Range(0, 5).Select(i => new JSON_RarityParam { unitcap = 10 * (i + 1), jobcap = 2 * i + 3, awakecap = 5 * i })];
        Json.UnitLvTbl = [0, .. Enumerable.Repeat(100, 99)];
        Json.ArtifactLvTbl = [0, .. Enumerable.Repeat(10, 49)];
        Json.AbilityRank = [0, .. Enumerable.Repeat(10, 19)];
        Json.AwakePieceTbl = [.. Enumerable.Range(0, 26).Select(i => i * 5)];
        Json.Job = [new JSON_JobParam { iname = "JB_SWORD", jmov = 4, jjmp = 1, atkskl = "SK_CUT", ranks = [new JSON_JobRankParam()] }];
        Json.JobSet = [new JSON_JobSetParam { iname = "JS_SWORD", job = "JB_SWORD" }];
        Json.Skill = [new JSON_SkillParam { iname = "SK_CUT", cap = 1 }];
        // Buff, Artifact and the like start as empty arrays because the helpers below spread the
        // old array into a new one, which fails on null.
        Json.Buff = [];
        Json.Ability = [];
        Json.Item = [new JSON_ItemParam { iname = "IT_PIECE_ROVAN", name = "Piece of Rovan" }];
        Json.Artifact = [];
        Json.RuneSetEff = [];
        (Json.ConceptCardLvTbl1, Json.ConceptCardLvTbl2, Json.ConceptCardLvTbl3) = (CardLevels, CardLevels, CardLevels);
        (Json.ConceptCardLvTbl4, Json.ConceptCardLvTbl5, Json.ConceptCardLvTbl6) = (CardLevels, CardLevels, CardLevels);
    }

    /// <summary>Adds a passive skill that changes values of its owner: type, calculation and amount.</summary>
    protected string Passive(string name, params (ParamTypes Type, int Calc, int Value)[] values)
    {
        var buff = new JSON_BuffEffectParam { iname = "BF_" + name };
        // The fields are numbered from 1, so values[0] goes into type1, calc1, vini1 and vmax1.
        // First and last amount are equal, which leaves no range between them.
        for (int i = 0; i < values.Length; i++)
        {
            Set($"type{i + 1}", (int)values[i].Type);
            Set($"calc{i + 1}", values[i].Calc);
            Set($"vini{i + 1}", values[i].Value);
            Set($"vmax{i + 1}", values[i].Value);
        }
        Json.Buff = [.. Json.Buff, buff];
        Json.Skill =
        [
            .. Json.Skill,
            new JSON_SkillParam
            {
                iname = "SK_" + name, cap = 1, type = (int)ESkillType.Passive, timing = (int)ESkillTiming.Passive, t_buff = buff.iname,
            },
        ];
        // The skill's name is what Artifact and Equipment take as their skill.
        return "SK_" + name;

        // Finds the field by its name. More values than there are numbered fields end in a
        // NullReferenceException here.
        void Set(string field, int value) => typeof(JSON_BuffEffectParam).GetField(field)!.SetValue(buff, value);
    }

    protected void Artifact(string name, string skill) => Json.Artifact =
        [.. Json.Artifact, new JSON_ArtifactParam { iname = name, name = name, type = (int)ArtifactTypes.Accessory, rmax = 4, equip1 = skill }];

    protected void Equipment(string name, string skill) => Json.Item =
        [.. Json.Item, new JSON_ItemParam { iname = name, name = name, type = (int)EItemType.Equip, skill = skill }];

    /// <summary>A point of a growth curve at which all values have taken the same share of their growth.</summary>
    protected static JSON_GrowCurve Point(int lv, int share) => new()
    {
        lv = lv, val = share, hp = share, mp = share, atk = share, def = share, mag = share, mnd = share, dex = share, spd = share, cri = share,
        luk = share,
    };

    /// <summary>The unit as the server sends it.</summary>
    protected static Json_Unit Record(int exp = 0) => new()
    {
        iid = 7, iname = "UN_ROVAN", rare = 4, exp = exp, jobs = [new Json_Job { iid = 70, iname = "JB_SWORD", rank = 1 }],
        select = new Json_UnitSelectable { job = 70 },
    };

    /// <summary>
    /// Call it after every addition to Json: the record names its unit and job only by iname, so
    /// the tables have to be loaded first.
    /// </summary>
    protected UnitData Read(Json_Unit record)
    {
        LoadMaster();
        var unit = new UnitData();
        unit.Deserialize(record);
        return unit;
    }
}
