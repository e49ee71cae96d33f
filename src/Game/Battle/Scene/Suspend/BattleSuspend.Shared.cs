namespace VIDA;

// The same state as a record for another player, who comes back into the battle.
public static partial class BattleSuspend
{
    internal static MultiPlayResumeParam Share(SceneBattle scene)
    {
        var battle = scene.Battle!;
        var record = new MultiPlayResumeParam
        {
            unit = [.. battle.AllUnits.Select(unit => Share(battle, unit))],
            gimmick = Some(battle.GimmickEventList, one => new MultiPlayGimmickEventParam
            {
                count = one.count, completed = one.IsCompleted ? 1 : 0, starter = GetIdxFromAllUnits(battle, one.starter),
            }),
            trick = Some(TrickData.GetEffectAll(), trick => new MultiPlayTrickParam
            {
                tid = trick.TrickParam.Iname, val = trick.Valid, cun = GetIdxFromAllUnits(battle, trick.CreateUnit), rnk = trick.Rank, rcp = trick.RankCap,
                grx = trick.GridX, gry = trick.GridY, rac = trick.RestActionCount, ccl = trick.CreateClock, tag = trick.Tag!,
            }),
            rndseed = [.. battle.CloneRand().GetSeed()], dmgrndseed = [.. battle.CloneRandDamage().GetSeed()], damageseed = battle.DamageSeed, seed = battle.Seed,
            unitcastindex = Unit.UNIT_CAST_INDEX, unitstartcount = scene.UnitStartCountTotal, treasurecount = scene.TreasureCount,
            versusturn = battle.VersusTurnCount, versusonceagainturn = battle.VersusOnceAgainTurnCount, ctm = battle.ClockTime, ctt = battle.ClockTimeTotal,
            scr_ev_trg = Some(scene.mEventScript.OrNull()?.mSequences ?? [], static sequence => sequence.Triggered),
        };
        if (WeatherData.CurrentWeatherData is not { } weather) return record;
        record.wti = Shared(weather);
        if (WeatherData.RestoreWeatherDatas is { Count: > 0 } waiting) record.wti.rwi = [.. waiting.Select(Shared)];
        return record;

        MultiPlayResumeParam.WeatherInfo Shared(WeatherData one) =>
            new() { wid = one.WeatherParam.Iname, mun = GetIdxFromAllUnits(battle, one.ModifyUnit), rnk = one.Rank, rcp = one.RankCap, fcl = one.FinishClock };
    }

    /// <param name="continues">How often the battle went on after a defeat. The record has no place for it; the room remembers.</param>
    internal static void TakeShared(SceneBattle scene, MultiPlayResumeParam record, int continues)
    {
        var battle = scene.Battle!;
        using var change = battle.Change();
        var units = record.unit ?? [];
        battle.RemoveUnitsByUnitFlag(EUnitFlag.InfinitySpawn);
        WeatherData.DeleteAllWeather(battle.AllUnits);
        if (record.wti is { wid.Length: > 0 } weather)
        {
            foreach (var one in (weather.rwi ?? []).Prepend(weather))
                WeatherData.SuspendWeather(one.wid, GetUnitFromAllUnits(battle, one.mun), one.rnk, one.rcp, one.fcl, one != weather);
        }
        var known = units.Select(Unit.ToSuspended).ToList();
        foreach (var (info, sent) in known.Zip(units)) (info.nam, info.ufg) = (sent.iname, sent.flag);
        for (int i = battle.AllUnits.Count; i < units.Length; i++) CreateAgain(battle, known, i);
        RestoreAbilities(battle.AllUnits.Zip(known).Where(static pair => pair.First.UnitParam.iname == pair.Second.nam));
        foreach (var (unit, sent) in battle.AllUnits.Zip(units).ToArray())
        {
            unit.SetupResume(sent, GetUnitFromAllUnits(battle, sent.target), GetUnitFromAllUnits(battle, sent.ragetarget), GetUnitFromAllUnits(battle, sent.casttarget),
                Causes(battle, sent.buff), Causes(battle, sent.cond));
        }
        TakeField(scene, record);
        RefreshPlaces(battle, units.Select(static sent => (sent.hp, sent.gem)));
        (Unit.UNIT_CAST_INDEX, scene.mUnitStartCountTotal) = (record.unitcastindex, record.unitstartcount);
        battle.VersusTurnCount = record.versusturn;
        battle.VersusOnceAgainTurnCount = record.versusonceagainturn;
        battle.ClockTime = record.ctm;
        battle.ClockTimeTotal = record.ctt;
        battle.ContinueCount = continues;
        battle.StartOrder(true, true, false);

        // Last, so that nothing above has drawn from them.
        (battle.Seed, battle.DamageSeed) = (record.seed, record.damageseed);
        foreach (var (i, word) in (record.rndseed ?? []).Take(4).Index()) battle.SetRandSeed(i, word);
        foreach (var (i, word) in (record.dmgrndseed ?? []).Take(4).Index()) battle.SetRandDamageSeed(i, word);
    }

    private static void TakeField(SceneBattle scene, MultiPlayResumeParam record)
    {
        var battle = scene.Battle!;
        if (record.gimmick?.Length == battle.GimmickEventList.Count)
            foreach (var (gimmick, sent) in battle.GimmickEventList.Zip(record.gimmick))
                (gimmick.count, gimmick.IsCompleted, gimmick.starter) = (sent.count, sent.completed == 1, GetUnitFromAllUnits(battle, sent.starter));
        TrickData.ClearEffect();
        foreach (var trick in record.trick ?? [])
            TrickData.SuspendEffect(trick.tid, trick.grx, trick.gry, trick.tag, GetUnitFromAllUnits(battle, trick.cun), trick.ccl, trick.rnk, trick.rcp, trick.rac);
        battle.RelinkTrickGimmickEvents();
        if (scene.mEventScript.OrNull() is { } story && story.mSequences.Length == record.scr_ev_trg?.Length)
            foreach (var (sequence, told) in story.mSequences.Zip(record.scr_ev_trg)) sequence.Triggered = told;
        CountFinds(scene);
    }

    /// <summary>What the party has found so far. The other's game counts what it has shown, and doesn't tell of the gold.</summary>
    private static void CountFinds(SceneBattle scene)
    {
        var found = scene.Battle!.AllUnits.Where(static unit => unit.CheckItemDrop()).Select(static unit => unit.Drop).OfType<Unit.UnitDrop>().ToArray();
        scene.AddGoldCount(found.Sum(static drop => drop.gold) - scene.GoldCount);
        scene.RestoreTreasureCount(found.Count(static drop => drop.items.Exists(static item => !Unit.DropItem.IsNullOrEmpty(item))));
    }

    /// <summary>Who gave each buff or condition, and by which skill. That may be one of an earlier form, or of an artifact.</summary>
    private static List<MultiPlayResumeSkillData> Causes(BattleCore battle, MultiPlayResumeBuff[]? all) => [.. (all ?? []).Select(sent =>
    {
        var user = GetUnitFromAllUnits(battle, sent.unitindex);
        SkillData? skill = null;
        for (var form = user; form is not null && skill is null; form = form.DtuFromUnit) skill = form.GetSkillData(sent.iname);
        skill ??= user?.SearchArtifactSkill(sent.iname) ?? Unit.SkillOfNobody(user, sent.iname, sent.passive);
        return new MultiPlayResumeSkillData { user = user!, check = GetUnitFromAllUnits(battle, sent.checkunit)!, skill = skill! };
    })];

    private static MultiPlayResumeUnitData Share(BattleCore battle, Unit unit)
    {
        var a = Describe(battle, unit, isForOther: true);
        return new()
        {
            iname = unit.UnitParam.iname, hp = (int)a.nhp, chp = a.chp, gem = a.gem, dir = (int)a.dir, x = a.ugx, y = a.ugy, initx = a.uix, inity = a.uiy,
            target = a.tgi, ragetarget = a.rti, chargetime = a.crt, castskill = unit.CastSkill?.SkillID!, casttime = a.ctm, casttarget = a.cti, castindex = a.cid,
            castgrid = Some(a.cgm, static mark => mark), grid_w = a.cgw, grid_h = a.cgh, ctx = a.ctx, cty = a.cty,
            isDead = (unit.IsGimmick ? unit.IsDisableGimmick() : unit.IsDead) ? 1 : 0, deathcnt = a.dct, autojewel = a.ajw, waitturn = a.wtt, moveturn = a.mvt,
            actcnt = a.acc, turncnt = a.tuc, trgcnt = a.trc, killcnt = a.klc, etr = Some(a.etr, static on => on), aiindex = a.aid, aiturn = a.atu, aipatrol = a.apt,
            entry = unit.IsUnitFlag(EUnitFlag.Reinforcement) ? 1 : 0, flag = a.ufg, boi = Some(a.boi), boc = a.boc, own = unit.OwnerPlayerIndex, ist = a.ist, isd = a.isd,
            did = unit.DtuParam?.Iname!, dfu = a.dfu, drt = a.drt, okd = a.okd,
            buff = unit.BuffAttachments.Count == 0 ? null! : [.. a.bfl.Select(Share)], cond = Some(a.cdl, Share), hpis = Some(a.hpi, static id => id),
            shields = Some(a.shl, static s => new MultiPlayResumeShield { inm = s.inm, nhp = s.nhp, mhp = s.mhp, ntu = s.ntu, mtu = s.mtu, drt = s.drt, dvl = s.dvl }),
            mhm_dmgs = Some(a.mhl, static loss => new MultiPlayResumeMhmDmg { typ = (int)loss.typ, dmg = loss.dmg }), tfl = Some(a.tfl, Taunt), ffl = Some(a.ffl, Taunt),
            abilchgs = Some(a.acl, static change => new MultiPlayResumeAbilChg
            {
                acd = Some(change.acd, static s => new MultiPlayResumeAbilChg.Data { fid = s.fid, tid = s.tid, tur = s.tur, irs = s.irs, exp = s.exp, iif = s.iif }),
            }),
            addedabils = Some(a.aal, static added => new MultiPlayResumeAddedAbil { aid = added.aid, exp = added.exp, nct = added.nct }),
            protects = [.. a.protects.Select(Cover)], guards = [.. a.guards.Select(Cover)],
            revivals = [.. a.revivals.Select(static used => new MultiPlayResumeRevival { iname = used.iname, count = used.count })],
            autohpjudges = [.. a.autoHpJudges.Select(static used => new MultiPlayResumeAutoHpJudge { skillId = used.skillId, usedSkills = used.usedSkills })],
            Manipulates = [.. a.manipulates.Select(static m => new MultiPlayResumeManipulate { value = m.value, skillIname = m.skillIname, damageType = m.damageType, elem = m.elem })],
            ManipulateBreaks = [.. a.manipulateBreaks.Select(static broken => new MultiPlayResumeManipulateBreak { iname = broken.iname })],
            skillname = Some(a.sul, static use => use.sid), skillcnt = Some(a.sul, static use => use.ctr),
        };

        static MultiPlayResumeFtgt Taunt(Data.UnitInfo.Ftgt taunt) => new() { uni = taunt.uni, tur = taunt.tur };
        static MultiPlayResumeProtect Cover(Data.UnitInfo.Protect cover) => new() { target = cover.target, value = cover.value, skillIname = cover.skillIname };
    }

    private static MultiPlayResumeBuff Share(Data.UnitInfo.Buff b) => new()
    {
        iname = Some(b.sid), turn = b.tur, unitindex = b.uni, checkunit = b.cui, timing = (int)b.tim, passive = b.ipa, condition = (int)b.ucd, type = (int)b.btp, vtp = b.vtp,
        calc = (long)b.ctp, skilltarget = (int)b.stg, bc_id = b.bid, lid = b.lid, ubc = b.ubc, bss = Some(b.bss), lad = (int)b.lad,
        rsl = [.. b.rsl.Select(static resist => new MultiPlayResumeBuff.ResistStatus { rst = (int)resist.rst, rsv = resist.rsv })],
    };

    private static MultiPlayResumeBuff Share(Data.UnitInfo.Cond c) => new()
    {
        iname = Some(c.sid), turn = c.tur, unitindex = c.uni, checkunit = c.cui, timing = (int)c.tim, passive = c.ipa, condition = (int)c.ucd, type = (int)c.cdt,
        calc = (long)c.cnd, curse = c.icu ? 1 : 0, skilltarget = (int)c.stg, bc_id = c.cid!, lid = c.lid, dmg = c.dmg, jwl = c.jwl, hct = c.hct,
    };

    /// <summary>Empty lists and words travel as none.</summary>
    private static string Some(string words) => words.Length > 0 ? words : null!;

    private static TSent[] Some<T, TSent>(IEnumerable<T>? all, Func<T, TSent> sent) => all?.Select(sent).ToArray() is { Length: > 0 } some ? some : null!;
}
