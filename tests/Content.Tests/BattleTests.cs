using VIDA;

namespace Content.Tests;

/// <summary>The battles of the world as two machines would fight them.</summary>
public sealed class BattleTests : WorldTest
{
    private const int FramesAtMost = 5000;

    public BattleTests() => LoadTables();

    public override void Dispose()
    {
        if (SceneBattle.Instance) Objects.DestroyNow(SceneBattle.Instance!.GameObject);
        base.Dispose();
    }

    [Theory]
    [InlineData("QE_ST_01_01")]
    [InlineData("QE_ST_01_02")]
    [InlineData("QE_ST_01_03")]
    [InlineData("QE_ST_02_01")]
    [InlineData("QE_ST_02_02")]
    [InlineData("QE_ST_02_03")]
    [InlineData("QE_ST_03_01")]
    [InlineData("QE_ST_03_02")]
    [InlineData("QE_ST_03_03")]
    [InlineData("QE_EV_WARD_1")]
    [InlineData("QE_EV_WARD_2")]
    [InlineData("QE_EV_WARD_3")]
    [InlineData("QE_EV_WARD_4")]
    [InlineData("QE_EV_SHEEP_1")]
    [InlineData("QE_EV_POST_2")]
    public void A_battle_ends_and_the_same_seed_ends_it_alike(string quest)
    {
        var first = Fight(quest, 7);
        Assert.Contains(first.Result, new[] { BattleCore.QuestResult.Win, BattleCore.QuestResult.Lose });
        Assert.Equal(first, Fight(quest, 7));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_condition_is_caused_or_kept_away_by_something()
    {
        var master = RecordJson.Read<JSON_MasterParam>(AssetManager.LoadTextData(GameManager.MasterParamPath)!);
        var used = master.Skill.Select(static skill => skill.t_cond).Concat(master.Trick.Select(static trap => trap.cond)).ToHashSet();
        var met = master.Cond.Where(condition => used.Contains(condition.iname)).SelectMany(static condition => condition.conds).Select(static bit => (EUnitCondition)(1L << bit));

        // Nothing here strikes harder at a weakness than it is weak, or takes a share of all jewels, so nobody needs to be proof against that.
        var idle = Enum.GetValues<EUnitCondition>().Where(static condition => condition is >= EUnitCondition.DisableEsaFire and <= EUnitCondition.DisableEsaDark or EUnitCondition.DisableMaxDamageMp);
        Assert.Empty(Enum.GetValues<EUnitCondition>().Except(met).Except(idle));
    }

    [Fact]
    public void Whatever_skills_can_name_is_named_by_one()
    {
        var master = RecordJson.Read<JSON_MasterParam>(AssetManager.LoadTextData(GameManager.MasterParamPath)!);
        var named = master.Skill.SelectMany(static skill => new[]
        {
            skill.protect_iname, skill.manipulate, skill.mani_pierce, skill.sas_iname, skill.sa_iname, skill.auto_hpskill, skill.revival_iname, skill.sch_iname,
            skill.dupli_reset, skill.buffeff, skill.dsse_id, skill.sm_id, skill.bo_id, skill.dtu_id,
        }).Concat(master.Artifact.Select(static artifact => artifact.cond_sm)).Concat(master.Weather.SelectMany(static weather => weather.details).SelectMany(static detail => detail.custom_target_inames ?? []))
            .Concat(master.Buff.SelectMany(static buff => buff.custom_targets ?? []));
        string[] records =
        [
            .. master.ProtectSkill.Select(static one => one.iname), .. master.SkillManipulate.Select(static one => one.iname), .. master.SkillManipulatePierce.Select(static one => one.iname),
            .. master.SkillAntiShield.Select(static one => one.iname), .. master.SkillAdditional.Select(static one => one.iname), .. master.SkillAutoHpJudge.Select(static one => one.iname),
            .. master.SkillRevival.Select(static one => one.iname), .. master.SkillCriticalHeal.Select(static one => one.iname), .. master.SkillDuplicateReset.Select(static one => one.iname),
            .. master.SkillBuffEffect.Select(static one => one.iname), .. master.DependStateSpcEff.Select(static one => one.iname), .. master.SkillMotion.Select(static one => one.iname),
            .. master.BreakObj.Select(static one => one.iname), .. master.DynamicTransformUnit.Select(static one => one.iname), .. master.CustomTarget.Select(static one => one.iname),
        ];

        Assert.Empty(records.Except(named));
    }

    [Fact]
    public void Strength_decides()
    {
        Assert.Equal(BattleCore.QuestResult.Win, Fight("QE_ST_01_01", 3, level: 60).Result);
        Assert.Equal(BattleCore.QuestResult.Lose, Fight("QE_ST_03_03", 3, level: 1).Result);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("QE_ST_01_02", 5)]
    [InlineData("QE_ST_03_03", 17)]
    public void A_battle_put_away_goes_on_from_where_it_stood(string quest, int turns)
    {
        string usual = Paths.Persistent;
        Paths.Persistent = Directory.CreateTempSubdirectory("tessaril").FullName;
        var scene = new GameObject("Battle").Add<SceneBattle>();

        var first = scene.Battle = Begin(quest, 7, 10);
        first.MapStart();
        for (int i = 0; i < turns; i++) TakeTurn(first);
        Assert.True(BattleSuspend.SaveData());
        string stood = Describe(first);

        var second = scene.Battle = Begin(quest, 7, 10);
        second.MapStart();
        Assert.NotEqual(stood, Describe(second));
        GlobalVars.BtlIDStatus.Set(true);
        Assert.True(second.LoadSuspendData());
        Assert.Equal(stood, Describe(second));
        for (int i = 0; i < 5; i++) TakeTurn(second);
        Assert.Empty(Errors);

        var other = scene.Battle = Begin("QE_ST_01_01", 7, 10);
        other.MapStart();
        GlobalVars.BtlIDStatus.Set(true);
        Assert.False(other.LoadSuspendData());
        BattleSuspend.RemoveData();
        Assert.False(BattleSuspend.IsExistData());
        Directory.Delete(Paths.Persistent, recursive: true);
        Paths.Persistent = usual;
    }

    [Fact]
    public void Who_wins_a_map_stands_where_the_next_begins_and_can_be_taken_up_there()
    {
        const string Quest = "QE_EV_BAKE_1";
        string usual = Paths.Persistent;
        Paths.Persistent = Directory.CreateTempSubdirectory("tessaril").FullName;
        var scene = new GameObject("Battle").Add<SceneBattle>();
        var first = scene.Battle = Begin(Quest, 7, 40);
        first.MapStart();
        TakeTurn(first);
        using (first.Change())
        {
            (first.WinTriggerCount, first.LoseTriggerCount) = (1, 1);
            first.Player[0].CurrentStatus.param.hp = 1;
            foreach (var foe in first.Enemys!) foe.CurrentStatus.param.hp = 0;
            first.MapEnd(false);
        }
        Assert.True(first.CheckNextMap());
        first.IncrementMap();
        first.MapStart();

        Assert.Equal((1, BattleCore.QuestResult.Pending, 0, 0), (first.MapIndex, first.GetQuestResult(), first.WinTriggerCount, first.LoseTriggerCount));
        Assert.Equal(first.CurrentMap!.PartyUnitSettings!.Take(first.Player.Count).Select(static place => (place.pos.x, place.pos.y)), first.Player.Select(static unit => (unit.x, unit.y)));
        Assert.Equal([.. first.Player, .. first.Enemys!], first.Units);
        Assert.Equal(1, first.Player[0].CurrentStatus.param.hp);

        for (int i = 0; i < 3; i++) TakeTurn(first);
        Assert.True(BattleSuspend.SaveData());
        string stood = Describe(first);
        var second = scene.Battle = Begin(Quest, 7, 40);
        second.MapStart();
        GlobalVars.BtlIDStatus.Set(true);
        Assert.True(second.LoadSuspendData());
        Assert.Equal((1, stood), (second.MapIndex, Describe(second)));

        using var rest = new BattleRun(Begin(Quest, 7, 60));
        Assert.Equal((BattleCore.QuestResult.Win, 1), (rest.FightOut(), rest.Battle.MapIndex));
        Assert.Empty(Errors);
        Directory.Delete(Paths.Persistent, recursive: true);
        Paths.Persistent = usual;
    }

    [Fact]
    public void Maps_act_by_themselves_foes_leave_and_others_keep_coming()
    {
        ComesToPass("QE_EV_WARD_1", HasActed);
        ComesToPass("QE_EV_WARD_2", HasActed);
        ComesToPass("QE_EV_SCRAP_2", HasActed);
        ComesToPass("QE_EV_CLAY_3", HasActed);
        ComesToPass("QE_EV_WARD_3", static battle => battle.AllUnits.Exists(static unit => unit.IsUnitFlag(EUnitFlag.UnitWithdraw)));
        ComesToPass("QE_EV_BANK_3", static battle => battle.AllUnits.Count(static unit => unit.Side == EUnitSide.Enemy) > 4);
        Assert.Empty(Errors);

        static bool HasActed(BattleCore battle) => battle.GimmickEventList.Exists(static made => made.IsCompleted);
        static void ComesToPass(string quest, Predicate<BattleCore> what) => Assert.True(Enumerable.Range(1, 8).Any(seed =>
        {
            using var run = new BattleRun(Begin(quest, seed, 50));
            run.FightOut();
            return what(run.Battle);
        }), quest);
    }

    [Fact]
    public void Snow_stays_whoever_calls_the_wind_and_in_hot_ash_nothing_is_sure()
    {
        var (sure, wind) = (new SkillData(), new SkillData());
        sure.Setup("SK_LONGEYE_LAST_SHEEP", 1);
        wind.Setup("SK_KITELANCER_KITE_WEATHER", 1);
        var found = new[] { "QE_ST_01_01", "QE_EV_WARD_1", "QE_EV_WARD_2" }.Select(quest =>
        {
            var battle = Begin(quest, 7, 10);
            battle.MapStart();
            int misses = battle.GetAvoidRate(battle.Player[0], battle.Enemys![0], sure);
            bool changes = battle.ChangeWeatherForSkill(battle.Player[0], wind);
            return (misses > 0, changes, WeatherData.CurrentWeatherData?.WeatherParam.Iname);
        });

        Assert.Equal([(false, true, "WE_GALE"), (false, false, "WE_SNOW"), (true, true, "WE_GALE")], found);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_unit_is_another_for_three_turns()
    {
        var battle = Begin("QE_ST_01_01", 7, 10);
        battle.MapStart();
        var renn = battle.AllUnits[0];
        renn.CurrentStatus.param.hp = renn.MaximumStatus.param.hp / 2;
        var param = new DynamicTransformUnitParam();
        param.Deserialize(new JSON_DynamicTransformUnitParam { iname = "DTU", tr_unit_id = "UN_V2_ELSPETH", lower_to_abid = "AB_GATEWARDEN_GATEKEEPING", turn = 3 });

        var form = new Unit();
        Assert.True(form.SetupDynamicTransform(renn, param));
        (form.DtuParam, form.DtuFromUnit, form.DtuRemainTurn) = (param, renn, param.Turn);
        form.SetUnitFlag(EUnitFlag.IsDynamicTransform | EUnitFlag.Entried, true);
        Assert.Contains(form.BattleAbilitys, static ability => ability.AbilityID == "AB_GATEWARDEN_GATEKEEPING");

        battle.DtuActivateUnit(renn, form, false);
        Assert.True(renn.IsDead);
        Assert.Equal(0.5, (double)form.CurrentStatus.param.hp / form.MaximumStatus.param.hp, 0.01);
        form.x++;
        Assert.Equal([false, false, true], [battle.DtuUpdateTurn(form), battle.DtuUpdateTurn(form), battle.DtuUpdateTurn(form)]);
        Assert.True(form.IsDead);
        Assert.Equal((form.x, 0.5), (renn.x, Math.Round((double)renn.CurrentStatus.param.hp / renn.MaximumStatus.param.hp, 1)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_is_another_now_shows_as_much_health_as_that_one_has()
    {
        var scene = new GameObject("Battle").Add<SceneBattle>();
        var battle = scene.Battle = Begin("QE_ST_01_01", 7, 10);
        battle.MapStart();
        var renn = battle.AllUnits[0];
        var skill = new SkillData();
        skill.Setup("SK_GROUTLING_SET_HARD", 1);
        var health = new GameObject("Health", typeof(RectTransform), typeof(Label), typeof(GameParameter));
        DataSource.Bind(health, renn);
        health.Get<GameParameter>()!.ParameterType = ParameterTypes.UNIT_DTU_HP;

        Assert.Equal("20", Shown(renn, 20));
        var form = battle.DtuTransformForSkill(renn, skill)!;
        Assert.Equal("1", Shown(form, 1));
        Assert.Equal($"{renn.MaximumStatus.param.hp}", Shown(form, form.MaximumStatus.param.hp));
        Assert.Empty(Errors);

        string Shown(Unit unit, int hp)
        {
            unit.CurrentStatus.param.hp = hp;
            health.Get<GameParameter>()!.InternalUpdateValue();
            return health.Get<Label>()!.Text;
        }
    }

    [Fact]
    public void Whoever_throws_damage_back_or_soaks_it_up_tells_which()
    {
        var battle = Begin("QE_ST_01_01", 7, 10);
        var window = Objects.Copy(AssetManager.Load<GameObject>("UI/Battle/UnitDetails")!).Get<BattleUnitDetail>()!;

        Assert.Equal(["Reflects: Magic damage", "Absorbs: Damage"], new[] { "SK_GLAZIER_LOOKING_GLASS", "SK_OLDGROUT_BLOTTING_PAPER" }.Select((iname, i) =>
        {
            var skill = new SkillData();
            skill.Setup(iname, 1);
            battle.Player[i].AddManipulateSkill(skill);
            window.CreateManipulateAtkDetail(battle.Player[i].SkillManipulate);
            return window.GoAtkDetailParent!.AllInChildren<BattleUnitDetailAtkDetail>().Last().TextValue!.Text;
        }));
    }

    private static void TakeTurn(BattleCore battle)
    {
        if (battle.CurrentOrderData is { IsCastSkill: true })
        {
            battle.CastSkillStart();
            battle.CastSkillEnd();
            return;
        }
        while (battle.UnitStart())
        {
        }
        battle.IsAutoBattle = true;
        while (battle.UpdateMapAI(false))
        {
        }
        battle.IsAutoBattle = false;
        battle.UnitEnd();
    }

    private static string Describe(BattleCore battle) => string.Join('\n', battle.AllUnits.Select(static unit =>
        $"{unit.UnitName} {unit.x},{unit.y} {unit.Direction} hp {unit.CurrentStatus.param.hp}/{unit.MaximumStatus.param.hp} gems {unit.Gems} " +
        $"atk {unit.CurrentStatus.param.atk} charge {unit.ChargeTime} acted {unit.ActionCount} flags {unit.UnitFlag:x} " +
        $"buffs {string.Join(',', unit.BuffAttachments.Select(static buff => buff.skill?.SkillID + buff.turn))} " +
        $"conditions {string.Join(',', unit.CondAttachments.Select(static cond => $"{cond.Condition}{cond.turn}"))}"));

    private static BattleCore Begin(string quest, int seed, int level)
    {
        var battle = new BattleCore();
        Assert.True(battle.Deserialize(quest, Prepare(quest, level, seed), 0, null, null));
        return battle;
    }

    private static (BattleCore.QuestResult Result, string Hp) Fight(string quest, int seed, int level = 10)
    {
        var battle = Begin(quest, seed, level);
        battle.ArenaCalcStart();
        for (int i = 0; !battle.ArenaCalcStep(); i++) Assert.True(i < FramesAtMost, "the battle does not end");
        battle.ArenaCalcFinish();
        return (battle.ArenaCalcResult, string.Join(' ', battle.AllUnits.Select(static unit => $"{unit.UnitParam.iname}:{unit.CurrentStatus.param.hp}")));
    }
}
