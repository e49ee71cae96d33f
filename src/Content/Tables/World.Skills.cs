using Condition = VIDA.EUnitCondition;

namespace Content.Tables;

// Skills, the abilities that teach them, and the buffs and ailments that they cause.
public sealed partial class World
{
    private const int GreatCost = 18;

    /// <summary>How much stronger bonuses are at the last rank.</summary>
    private const double BonusGrowth = 1.5;

    /// <summary>Owns the skills that are items.</summary>
    private const string Bag = "BAG";

    /// <summary>
    /// Each rank costs something, so each must be felt. What is used has many and grows by at least one percent with each; what works by itself grows
    /// less and has few.
    /// </summary>
    private const int Ranks = 20, FewRanks = 5;

    private static readonly int[] LearnedAt = [1, 2, 3, 5, 8, 12];

    private static readonly Dictionary<string, ParamTypes> Statuses = new()
    {
        ["hp"] = ParamTypes.HpMax, ["mp"] = ParamTypes.Mp, ["atk"] = ParamTypes.Atk, ["def"] = ParamTypes.Def, ["mag"] = ParamTypes.Mag,
        ["mnd"] = ParamTypes.Mnd, ["dex"] = ParamTypes.Dex, ["spd"] = ParamTypes.Spd, ["cri"] = ParamTypes.Cri, ["luk"] = ParamTypes.Luk,
        ["mov"] = ParamTypes.Mov, ["jmp"] = ParamTypes.Jmp, ["avoid"] = ParamTypes.AvoidRate, ["guts"] = ParamTypes.GutsRate, ["price"] = ParamTypes.UsedJewel,
        ["calm"] = ParamTypes.Resist_ConditionAll, ["night"] = ParamTypes.Assist_Dark, ["cuts"] = ParamTypes.Resist_Slash, ["tile"] = ParamTypes.Tokkou,
        ["fire"] = ParamTypes.Resist_Fire, ["water"] = ParamTypes.Resist_Water, ["wind"] = ParamTypes.Resist_Wind, ["thunder"] = ParamTypes.Resist_Thunder,
        ["shine"] = ParamTypes.Resist_Shine, ["dark"] = ParamTypes.Resist_Dark,
    };

    /// <summary>What tables call conditions. Those here are cured together.</summary>
    private static readonly Dictionary<string, Condition> Ailments = new()
    {
        ["poison"] = Condition.Poison, ["paralyse"] = Condition.Paralysed, ["stun"] = Condition.Stun, ["sleep"] = Condition.Sleep,
        ["charm"] = Condition.Charm, ["stone"] = Condition.Stone, ["blind"] = Condition.Blindness, ["silence"] = Condition.DisableSkill,
        ["root"] = Condition.DisableMove, ["disarm"] = Condition.DisableAttack, ["zombie"] = Condition.Zombie, ["doom"] = Condition.DeathSentence,
        ["berserk"] = Condition.Berserk, ["dull"] = Condition.DisableBuff, ["stop"] = Condition.Stop, ["slow"] = Condition.Slow,
        ["limp"] = Condition.Donsoku, ["rage"] = Condition.Rage, ["unhealed"] = Condition.DisableHeal, ["alone"] = Condition.DisableSupport,
        ["bomb"] = Condition.Bomb, ["bleed"] = Condition.Slip, ["freeze"] = Condition.Freeze,
    };

    private static readonly Dictionary<string, Condition> Boons = new()
    {
        ["haste"] = Condition.Fast, ["mend"] = Condition.AutoHeal, ["soundsleep"] = Condition.GoodSleep, ["jewels"] = Condition.AutoJewel,
    };

    /// <summary>What else than ailments a unit can be proof against.</summary>
    private static readonly Dictionary<string, Condition> Proofs = new()
    {
        ["push"] = Condition.DisableKnockback, ["weaken"] = Condition.DisableDebuff, ["single"] = Condition.DisableSingleAttack,
        ["area"] = Condition.DisableAreaAttack, ["delay"] = Condition.DisableDecCT, ["hurry"] = Condition.DisableIncCT,
        ["wither"] = Condition.DisableMaxDamageHp, ["side"] = Condition.DisableSideAttack, ["back"] = Condition.DisableBackAttack,
        ["guard"] = Condition.DisableObstReaction, ["taunt"] = Condition.DisableForcedTargeting,
    };

    /// <summary>Owners that are no units: their skills come with other things, and at other moments.</summary>
    private static readonly Dictionary<string, (ESkillType Type, ESkillTiming Timing)> Loose = new()
    {
        [Bag] = (ESkillType.Item, ESkillTiming.Used), ["THEN"] = (ESkillType.Additional, ESkillTiming.Additional),
        ["LAST"] = (ESkillType.Skill, ESkillTiming.AutoHpJudge), ["RISE"] = (ESkillType.Skill, ESkillTiming.Dead),
    };

    private readonly List<JSON_SkillParam> skills = [];
    private readonly List<JSON_AbilityParam> abilities = [];
    private readonly SortedDictionary<string, JSON_BuffEffectParam> buffs = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, JSON_CondEffectParam> conditions = new(StringComparer.Ordinal);

    /// <summary>Plain attacks by job or monster.</summary>
    private readonly Dictionary<string, string> attacks = [];

    /// <summary>Abilities with their skills. There are none for those that only have their plain attack. What costs a unit its life is its last resort.</summary>
    public static IEnumerable<(string Ability, (string Id, bool IsLast, bool IsLimited)[] Skills)> AbilitiesOf(string owner) =>
        from row in Sheet.Read("Skills").Rows
        where row["owner"] == owner && row.Find("ability") != null
        group (Id: $"SK_{owner}_{Id(row["skill"])}", IsLast: row.List("effects").Contains("blast"), IsLimited: row.List("effects").Any(static effect => effect.StartsWith("uses="))) by $"AB_{owner}_{Id(row["ability"])}" into ability
        select (ability.Key, ability.ToArray());

    private void AddSkills(List<Sheet.Row> rows)
    {
        foreach (var row in rows) skills.Add(Skill(row));
        foreach (var learned in rows.Where(static row => row.Find("ability") != null).GroupBy(static row => (Owner: row["owner"], Name: row["ability"])))
            abilities.Add(Ability(learned.Key.Owner, learned.Key.Name, [.. learned]));
        Master.Weapon = [.. Sheet.Read("Jobs").Rows.Select(static row => new JSON_WeaponParam
        {
            iname = "WP_" + row["id"],
            atk = WeaponStrength(row["weapon"]),
            formula = (int)row.Enum<WeaponFormulaTypes>("weapon"),
        }), new JSON_WeaponParam { iname = "WP_CLAWS", atk = 10, formula = (int)WeaponFormulaTypes.Atk },
            new JSON_WeaponParam { iname = "WP_TRICKS", atk = 10, formula = (int)WeaponFormulaTypes.Mag }];
    }

    /// <summary>Formulas divide differently; all weapons should hit about as hard.</summary>
    private static int WeaponStrength(string formula) => formula is "Atk" or "Mag" ? 10 : formula is "AtkSpd" ? 9 : 11;

    private JSON_SkillParam Skill(Sheet.Row row)
    {
        string owner = row["owner"], name = row["skill"], kind = row["kind"], iname = $"SK_{owner}_{Id(name)}";
        bool attack = !Loose.ContainsKey(owner) && row.Find("ability") == null;
        if (attack) attacks.Add(owner, iname);
        var skill = new JSON_SkillParam
        {
            iname = iname,
            name = name,
            expr = row["about"],
            motnm = jobs.TryGetValue(owner, out var job) ? $"{job["tool"]}_{Gesture(kind)}" : Gesture(kind),
            effnm = iname.ToLowerInvariant(),
            type = (int)(attack ? ESkillType.Attack : kind is "passive" ? ESkillType.Passive : Answers(kind) ? ESkillType.Reaction : ESkillType.Skill),
            timing = (int)(kind switch
            {
                "passive" => ESkillTiming.Passive,
                "counter" or "thorns" => ESkillTiming.Reaction,
                "guard" => ESkillTiming.DamageControl,
                "dodge" => ESkillTiming.DamageCalculate,
                _ => ESkillTiming.Used,
            }),
            cost = row.Int("mp"),
            cap = RanksOf(owner, kind),
            elem = (int)row.Enum<EElement>("element"),
            eff_h = 2,
            ehpa = 1,
        };
        if (Loose.TryGetValue(owner, out var loose)) (skill.type, skill.timing) = ((int)loose.Type, (int)loose.Timing);
        Reach(skill, row);
        Act(skill, row, kind);
        Affect(skill, row);
        // People announce their greatest skills.
        if (!attack && job is not null && skill.cost >= GreatCost) skill.cutin = 1;
        if (kind == "throw" && row.Find("speed") is not null) throw row.Wrong("throws somebody, who wouldn’t wait while it is cast");
        if (row.Int("speed") is var speed and > 0) (skill.ct_spd_ini, skill.ct_spd_max, skill.utgt) = ((short)speed, (short)speed, 1);
        Say<SkillParam>(iname, name, skill.expr);
        return skill;
    }

    /// <summary>Some kinds look like others.</summary>
    public static string Gesture(string kind) => kind switch { "go" => "swap", "tax" or "halve" => "magic", "thorns" => "counter", "dodge" => "guard", _ => kind };

    /// <summary>Nobody pays for the ranks of monsters, which rise with their levels.</summary>
    private int RanksOf(string owner, string kind) => jobs.ContainsKey(owner) && (kind == "passive" || Answers(kind)) ? FewRanks : Ranks;

    private static bool Answers(string kind) => kind is "counter" or "thorns" or "guard" or "dodge";

    /// <summary>What is always there says in its ability's words how much it gives at the first rank and at the last.</summary>
    private static string Gift(Sheet.Row row) =>
        FactFirst(Gives(row.List("effects").Where(static effect => effect.Split('+') is [var status, var value] && Statuses.ContainsKey(status) && int.TryParse(value, out _)), growth: BonusGrowth), row["about"]);

    private static void Reach(JSON_SkillParam skill, Sheet.Row row)
    {
        (skill.sran, skill.rangemin, skill.range) = Shape(row["range"]);
        if (row["range"][0] == '0') skill.sonoba = 1;
        if (row.Find("area") is { } area) (skill.ssco, _, skill.scope) = Shape(area);

        // The shortest range is the last distance that is too near.
        static (int Shape, int TooNear, int Farthest) Shape(string text)
        {
            string[] words = text.Split(' ');
            var shape = words[0] switch
            {
                "cross" => ESelectType.Cross,
                "square" => ESelectType.Square,
                "line" => ESelectType.Laser,
                "fan" => ESelectType.LaserSpread,
                "skew" => ESelectType.Bishop,
                _ => ESelectType.Diamond,
            };
            int[] reach = Array.ConvertAll(words[^1].Split('-'), int.Parse);
            return ((int)shape, reach.Length == 2 ? Math.Max(reach[0] - 1, 0) : 0, reach[^1]);
        }
    }

    private void Act(JSON_SkillParam skill, Sheet.Row row, string kind)
    {
        string owner = row["owner"];
        int power = row.Int("power");
        var (effect, target, blow) = kind switch
        {
            "slash" => (SkillEffectTypes.Attack, ESkillTarget.EnemySide, AttackDetailTypes.Slash),
            "stab" => (SkillEffectTypes.Attack, ESkillTarget.EnemySide, AttackDetailTypes.Stab),
            "blow" or "counter" => (SkillEffectTypes.Attack, ESkillTarget.EnemySide, AttackDetailTypes.Blow),
            "shot" => (SkillEffectTypes.Attack, ESkillTarget.EnemySide, AttackDetailTypes.Shot),
            "magic" => (SkillEffectTypes.Attack, ESkillTarget.EnemySide, AttackDetailTypes.Magic),
            "heal" => (Loose.ContainsKey(owner) ? SkillEffectTypes.RateHeal : SkillEffectTypes.Heal, Friend(), AttackDetailTypes.None),
            "help" => (SkillEffectTypes.Buff, Friend(), AttackDetailTypes.None),
            "hinder" => (SkillEffectTypes.Debuff, ESkillTarget.EnemySide, AttackDetailTypes.None),
            "cure" => (SkillEffectTypes.CureCondition, Friend(), AttackDetailTypes.None),
            "tax" => (SkillEffectTypes.RateDamage, ESkillTarget.EnemySide, AttackDetailTypes.Magic),
            "halve" => (SkillEffectTypes.RateDamageCurrent, ESkillTarget.EnemySide, AttackDetailTypes.Magic),
            "thorns" => (SkillEffectTypes.ReflectReactionDamage, ESkillTarget.EnemySide, AttackDetailTypes.Stab),
            "dodge" => (SkillEffectTypes.PerfectAvoid, ESkillTarget.Self, AttackDetailTypes.None),
            "go" => (SkillEffectTypes.Teleport, ESkillTarget.GridNoUnit, AttackDetailTypes.None),
            "guard" => (SkillEffectTypes.DamageControl, ESkillTarget.Self, AttackDetailTypes.None),
            "passive" => (SkillEffectTypes.Buff, ESkillTarget.Self, AttackDetailTypes.None),
            "cover" => (SkillEffectTypes.Protect, ESkillTarget.SelfSideNotSelf, AttackDetailTypes.None),
            "shield" => (SkillEffectTypes.Shield, Friend(), AttackDetailTypes.None),
            "lay" => (SkillEffectTypes.SetTrick, ESkillTarget.ValidGrid, AttackDetailTypes.None),
            "build" => (SkillEffectTypes.SetBreakObj, ESkillTarget.GridNoUnit, AttackDetailTypes.None),
            "throw" => (SkillEffectTypes.Throw, ESkillTarget.GridNoUnit, AttackDetailTypes.None),
            "swap" => (SkillEffectTypes.Changing, ESkillTarget.NotSelf, AttackDetailTypes.None),
            "share" => (SkillEffectTypes.GemsGift, ESkillTarget.SelfSideNotSelf, AttackDetailTypes.None),
            "mirror" => (SkillEffectTypes.DamageManipulate, ESkillTarget.Self, AttackDetailTypes.None),
            _ => throw row.Wrong($"is of the unknown kind {kind}"),
        };
        (skill.eff_type, skill.target, skill.atk_det) = ((int)effect, (int)target, (int)blow);
        if (effect == SkillEffectTypes.Attack)
        {
            skill.atk_type = (int)(kind == "magic" ? AttackTypes.MagAttack : AttackTypes.PhyAttack);
            skill.weapon = jobs.ContainsKey(owner) ? "WP_" + owner : kind == "magic" ? "WP_TRICKS" : "WP_CLAWS";
        }
        if (effect == SkillEffectTypes.Heal) skill.atk_type = (int)AttackTypes.MagAttack;
        if (effect == SkillEffectTypes.DamageControl)
        {
            skill.react_d_type = (int)DamageTypes.TotalDamage;
            skill.eff_rate_ini = skill.eff_rate_max = 40;
            (skill.ctrl_d_ini, skill.ctrl_d_max) = ((short)-power, (short)(-power * BonusGrowth));
            skill.ctrl_d_calc = (int)SkillParamCalcTypes.Scale;
            return;
        }
        if (kind == "go") skill.tl_type = (int)eTeleportType.Only;
        if (Answers(kind)) (skill.react_d_type, skill.eff_rate_ini, skill.eff_rate_max) = ((int)DamageTypes.TotalDamage, 50, 50);

        // Skills grow by a quarter until their last rank, and those of jobs by at least one percent a rank; but half stays half.
        int growth = kind is "share" or "halve" ? 0 : Math.Abs(power) / 4;
        if (jobs.ContainsKey(owner) && row.Find("ability") != null && effect is SkillEffectTypes.Attack or SkillEffectTypes.Heal) growth = Math.Max(growth, Ranks);
        skill.eff_calc = (int)SkillParamCalcTypes.Scale;
        (skill.eff_val_ini, skill.eff_val_max) = (power, power + growth);

        ESkillTarget Friend() => skill.range == 0 && skill.scope == 0 ? ESkillTarget.Self : ESkillTarget.SelfSide;
    }

    private void Affect(JSON_SkillParam skill, Sheet.Row row)
    {
        List<string> statuses = [], own = [], proofs = [];
        var falling = statuses;
        foreach (string effect in row.List("effects"))
        {
            if (effect == "self") falling = own;
            else if (effect == "cure") skill.t_cond = Cure();
            else if (Traits.TryGetValue(effect, out var trait)) trait(skill);
            else if (effect.StartsWith("taunt~")) skill.ft_turn = Counted(int.Parse(effect[6..]));
            else if (effect.StartsWith("push+")) (skill.kb_rate, skill.kb_val) = (100, int.Parse(effect[5..]));
            else if (effect.StartsWith("pull+")) (skill.kb_rate, skill.kb_val, skill.kb_dir) = (100, int.Parse(effect[5..]), (int)eKnockBackDir.Forward);
            else if (effect.StartsWith("ct-") || effect.StartsWith("ct+")) (skill.ct_rate_ini, skill.ct_rate_max, skill.ct_val_ini, skill.ct_val_max) = (100, 100, Clock(effect), Clock(effect));
            else if (effect[0] == '!') proofs.Add(effect[1..]);
            else if (effect.Split('=') is [var what, var from]) Take(skill, what, from, row);
            else if (effect.Split(':') is [var ailment, var chance])
            {
                string condition = Ailment(ailment, int.Parse(chance), row);
                if (falling == own) skill.s_cond = condition;
                else skill.t_cond = condition;
            }
            else falling.Add(effect);
        }
        if (own.Count > 0) skill.s_buff = Buff(skill.iname.Replace("SK_", "BF_OWN_"), own, row);
        if (statuses.Count > 0) skill.t_buff = Buff(skill.iname.Replace("SK_", "BF_"), statuses, row);
        if (proofs.Count > 0) skill.t_cond = Proof(skill.iname.Replace("SK_", "CN_"), proofs, row, skill.type == (int)ESkillType.Passive ? 0 : Counted(1));

        static short Clock(string effect) => short.Parse(effect[2..]);
    }

    /// <summary>Gives a skill something that another table describes, or that is only a number.</summary>
    private void Take(JSON_SkillParam skill, string what, string from, Sheet.Row row)
    {
        switch (what)
        {
            case "trap": skill.tr_id = "TR_" + from; break;
            case "thing": skill.bo_id = "BO_" + from; break;
            case "weather": (skill.wth_id, skill.wth_rate) = ("WE_" + from, 100); break;
            case "cover": skill.protect_iname = "PS_" + from; break;
            case "mirror": skill.manipulate = from; break;
            case "then": skill.sa_iname = "SA_" + from; break;
            case "last": skill.auto_hpskill = "SJ_" + from; break;
            case "rise": (skill.revival_iname, skill.count) = ("SR_" + from, 1); break;
            case "through": skill.sas_iname = "SS_" + from; break;
            case "against": skill.dsse_id = "DS_" + from; break;
            case "bursts": skill.mani_pierce = "SQ_" + from; break;
            case "ends": skill.dupli_reset = "SX_" + from; break;
            case "cheers": skill.sch_iname = "SH_" + from; break;
            case "look": skill.buffeff = "SB_" + from; break;
            case "way": skill.sm_id = "SM_" + from; break;
            case "scene":
                (skill.scn, skill.scn_bu) = (from, Battle.Stages.Large);
                (skill.isbtl, skill.motnm) = (1, "great_" + skill.motnm);
                break;
            case "into":
                // For two turns the user's job has another ability in the place of its first.
                string job = skill.iname.Split('_')[1];
                string first = Sheet.Read("Skills").Rows.Find(other => other["owner"] == job && other.Find("ability") != null)?["ability"] ?? throw row.Wrong($"changes abilities of {job}, which has none");
                skill.ac_fr_ab_id = $"AB_{job}_{Id(first)}";
                skill.ac_to_ab_id = $"AB_{job}_{from}";
                skill.ac_turn = 2;
                skill.ac_is_self = 1;
                break;
            case "only": skill.react_dets = [.. from.Split(',').Select(static blow => (int)Enum.Parse<AttackDetailTypes>(blow))]; break;
            case "hates": (skill.tktag, skill.tkrate) = (from.Split('+')[0], int.Parse(from.Split('+')[1])); break;
            default:
                if (Measures.TryGetValue(what, out var measure)) measure(skill, int.Parse(from));
                else Shift(skill, what, int.Parse(from));
                break;
        }
    }

    /// <summary>The game counts turns down as they begin, so the last is over before its holder can do anything. Tables and players count those that it really has.</summary>
    private static int Counted(int turns) => turns + 1;

    /// <summary>A buff from words like "atk+20~3": percent of the status for so many turns; "atk+20^10~3" grows by 10 with each of them. What moves or dodges is counted, not measured.</summary>
    private string Buff(string iname, IReadOnlyList<string> words, Sheet.Row row, bool flat = false, double growth = BonusGrowth)
    {
        var buff = new JSON_BuffEffectParam { iname = iname, rate = 100 };
        for (int i = 0; i < words.Count; i++)
        {
            string[] parts = words[i].Split('~', '^');
            int sign = parts[0].IndexOfAny(['+', '-']);
            if (sign < 0 || !Statuses.TryGetValue(parts[0][..sign], out var status)) throw row.Wrong($"has the unknown effect {words[i]}");
            bool counted = flat || status >= ParamTypes.Mov;
            int value = int.Parse(parts[0][sign..]);
            Set("type", i, (int)status);
            Set("vini", i, value);
            Set("vmax", i, status is ParamTypes.Mov or ParamTypes.Jmp || words[i].Contains('^') ? value : (int)(value * growth));
            Set("calc", i, (int)(counted ? SkillParamCalcTypes.Add : SkillParamCalcTypes.Scale));
            if (status == ParamTypes.Tokkou) Set("tktag", i, parts[0][..sign]);
            if (words[i].Contains('^')) Set("vone", i, short.Parse(parts[1]));
            if (words[i].Contains('~')) buff.turn = Counted(int.Parse(parts[^1]));
        }
        if (buff.turn == 0) buff.timing = (int)EffectCheckTimings.Eternal;
        buffs.Add(iname, buff);
        return iname;

        void Set(string field, int index, object value) => typeof(JSON_BuffEffectParam).GetField(field + (index + 1))!.SetValue(buff, value);
    }

    /// <summary>An ailment or a boon from a word: "poison" as it usually is, "poison*20" that strong; "silence!" lasts until whoever laid it falls, and "blind/mnd-20" brings a setback along.</summary>
    private string Ailment(string word, int chance, Sheet.Row row)
    {
        string name = word.Split('*', '/', '!')[0], iname = $"CN_{Id(word.Replace("!", " lasting", StringComparison.Ordinal))}_{chance}";
        if (!Ailments.TryGetValue(name, out var laid) && !Boons.TryGetValue(name, out laid)) throw row.Wrong($"has the unknown effect {name}");
        if (conditions.ContainsKey(iname)) return iname;
        int turns = name == "alone" ? Counted(2) : 0; // the others have their usual length
        var condition = conditions[iname] = new JSON_CondEffectParam
        {
            iname = iname,
            type = (int)ConditionEffectTypes.FailCondition,
            vini = chance,
            vmax = Math.Min(chance * 5 / 4, 100),
            rini = 100,
            rmax = 100,
            tini = turns,
            tmax = turns,
            conds = name == "soundsleep" ? Bits([Condition.Sleep, laid]) : Bits([laid]), // it only helps who sleeps
            curse = word.Contains('!') ? 1 : 0,
        };
        if (word.Split('*') is [_, var strength]) condition.v_poi = int.Parse(strength);
        if (word.Split('/') is [_, var setback]) condition.buffs = [Buff(iname.Replace("CN_", "BF_"), [setback], row)];
        return iname;
    }

    /// <summary>Keeps ailments and other things from a unit.</summary>
    /// <param name="turns">0 for good, as passive skills do.</param>
    private string Proof(string iname, IEnumerable<string> against, Sheet.Row row, int turns)
    {
        conditions.Add(iname, new JSON_CondEffectParam
        {
            iname = iname, type = (int)ConditionEffectTypes.DisableCondition, rini = 100, rmax = 100, tini = turns, tmax = turns,
            timing = (int)(turns == 0 ? EffectCheckTimings.Eternal : EffectCheckTimings.ActionStart),
            conds = Bits(against.Select(name => Ailments.TryGetValue(name, out var kept) || Proofs.TryGetValue(name, out kept) ? kept : throw row.Wrong($"is proof against the unknown {name}"))),
        });
        return iname;
    }

    /// <summary>Records name conditions by their bits.</summary>
    private static int[] Bits(IEnumerable<Condition> conditions) => [.. conditions.Select(VIDA.Unit.CondIndexOf)];

    private string Cure()
    {
        conditions.TryAdd("CN_CURE", new JSON_CondEffectParam
        {
            iname = "CN_CURE",
            type = (int)ConditionEffectTypes.CureCondition,
            vini = 100,
            vmax = 100,
            rini = 100,
            rmax = 100,
            conds = Bits(Ailments.Values),
        });
        return "CN_CURE";
    }

    /// <summary>A skill that is always there and only changes statuses, as equipment has.</summary>
    private string Passive(string iname, IReadOnlyList<string> words, Sheet.Row row, bool flat, int levels = 1, double growth = 1)
    {
        string[] changes = [.. words.Except(Manners.Keys)];
        var skill = new JSON_SkillParam
        {
            iname = iname,
            type = (int)ESkillType.Passive,
            timing = (int)ESkillTiming.Passive,
            target = (int)ESkillTarget.Self,
            eff_type = (int)SkillEffectTypes.Buff,
            cap = levels,
            t_buff = Buff("BF" + iname[2..], changes, row, flat, growth),
        };
        foreach (string manner in words.Intersect(Manners.Keys)) Manners[manner].Do(skill, buffs[skill.t_buff]);
        skills.Add(skill);
        return iname;
    }

    private JSON_AbilityParam Ability(string owner, string name, Sheet.Row[] learned)
    {
        string kind = learned[0]["kind"];
        var slot = kind switch { "passive" => EAbilitySlot.Support, _ when Answers(kind) => EAbilitySlot.Reaction, _ => EAbilitySlot.Action };
        var ability = new JSON_AbilityParam
        {
            iname = $"AB_{owner}_{Id(name)}",
            name = name,
            expr = slot == EAbilitySlot.Action ? string.Join(", ", learned.Select(static row => row["skill"])) + "." : kind == "passive" ? Gift(learned[0]) : learned[0]["about"],
            icon = owner.ToLowerInvariant(),
            type = (int)(slot == EAbilitySlot.Action ? EAbilityType.Active : EAbilityType.Passive), // nobody answers a blow by command
            slot = (int)slot,
            cap = RanksOf(owner, kind),
        };
        for (int i = 0; i < learned.Length; i++)
        {
            typeof(JSON_AbilityParam).GetField($"skl{i + 1}")!.SetValue(ability, $"SK_{owner}_{Id(learned[i]["skill"])}");
            typeof(JSON_AbilityParam).GetField($"lv{i + 1}")!.SetValue(ability, LearnedAt[i]);
        }
        Say<AbilityParam>(ability.iname, name, ability.expr);
        return ability;
    }
}
