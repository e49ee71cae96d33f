/*
 * Turns entries of the master tables into Growth records, each with a unit to wear the thing, a
 * count of steps and a delegate that writes the grown thing into the unit's JSON record. All joins
 * eight of these sources, while Knacks is added only by the test that compares words with numbers.
 * The tables must be loaded before a source is enumerated. The delegates run later, each time that
 * Growth.At makes a unit.
 */
using System.Text.RegularExpressions;
using VIDA;

namespace Content.Tests;

// All that can be had in steps.
public sealed partial class GrowthTests
{
    private const string Renn = "UN_V2_RENN";

    /// <summary>
    /// The collection expression runs through all eight sources at once, so a failed lookup in any
    /// table throws here, before the first growth is tested.
    /// </summary>
    private static IEnumerable<Growth> All() => [.. Artifacts(), .. Cards(), .. Runes(), .. Bonds(), .. Doors(), .. Heirlooms(), .. Expeditions(), .. Equipment()];

    /// <summary>
    /// An artifact without an equip effect at its highest rarity is left out. The wearer is the
    /// first of the crew whose first job is allowed, because Made gives a unit that job; without a
    /// list of jobs the first unit will do. First throws if nobody can wear it.
    /// </summary>
    private static IEnumerable<Growth> Artifacts() =>
        from artifact in Master.Artifacts!
        where !string.IsNullOrEmpty(artifact.equip_effects[artifact.raremax])
        let wearer = Crew.First(unit => artifact.condition_jobs is not { Length: > 0 } jobs || jobs.Contains(Master.GetJobSetParam(unit.jobsets![0])!.job))
        select new Growth(artifact.iname, wearer.iname, Master.GetRarityParam(artifact.raremax)!.ArtifactLvCap, (unit, level) =>
            unit.jobs[0].artis = [new Json_Artifact { iid = 1, iname = artifact.iname, rare = artifact.raremax, exp = ArtifactData.StaticCalcExpFromLevel(level) }]);

    /// <summary>
    /// Steps run through the plain levels and those that awakening adds. Keep sets the full count
    /// of awakenings at step 1 already, so only the experience differs from step to step.
    /// </summary>
    private static IEnumerable<Growth> Cards() =>
        from card in Master.GetConceptCardParams()!
        where card.effects is { Length: > 0 }
        select new Growth(card.iname, Renn, card.lvcap + card.AwakeLevelCap, (unit, level) => Keep(unit, card, level));

    private static void Keep(Json_Unit unit, ConceptCardParam card, int level) =>
        unit.concept_cards = [new JSON_ConceptCard { iid = 1, iname = card.iname, plus = card.AwakeCountCap, exp = Master.GetConceptCardLevelExp(card.rare, level) }];

    /// <summary>The rune itself, then each time that it is strengthened, and then each awakening.</summary>
    private static IEnumerable<Growth> Runes()
    {
        // With 2 awakenings and 3 enhancements for each stage there would be 3 * 3 = 9
        // enhancements and 1 + 9 + 2 = 12 steps. Step 1 is the bare rune, step 10 has all 9
        // enhancements, and step 12 has both awakenings too.
        int awakenings = Master.FixParam.RuneMaxEvoNum, enhancements = Master.FixParam.RuneEnhNextNum * (awakenings + 1);
        return Master.mRuneParam!.Select(rune => new Growth(rune.iname, Renn, 1 + enhancements + awakenings, (unit, step) =>
        {
            int enhanced = Math.Min(step - 1, enhancements);
            unit.runes = [new Json_RuneData
            {
                // The name of the basic value comes from the rune's own, less its first three and
                // last two characters: XX_ABC_1 gives RB_ABC. The list holds one entry for each
                // awakening, in slots from 1, and is empty before the first.
                iid = 1, iname = rune.iname, slot = 1, unit_id = 1, enforce = enhanced, evo = step - 1 - enhanced,
                state = new() { basic = new() { iname = "RB_" + rune.iname[3..^2], val = 1 }, evo = [.. Enumerable.Range(1, step - 1 - enhanced).Select(static slot => new Json_RuneBuffData { iname = "RE_EMBER", val = 1, slot = slot })] },
            }];
        }));
    }

    private static IEnumerable<Growth> Bonds() => Master.BondGroupBuffParams!.Select(static bond => new Growth(bond.BondGroupIname, bond.GetGroupUnitInames[0], bond.Buffs.Count,
        (unit, level) => unit.bonds = [new Json_BondData { bond_iname = bond.BondGroupIname, level = level }], level => bond.Buffs[level - 1].Expr));

    /// <summary>
    /// OfType also drops null entries from the list of doors.
    /// </summary>
    private static IEnumerable<Growth> Doors() => Master.GetTobiraListForUnit(Renn)!.OfType<TobiraParam>().Select(static door => new Growth($"{door.TobiraCategory}", Renn, Master.FixParam.TobiraLvCap,
        (unit, level) => unit.doors = [new Json_Tobira { category = (int)door.TobiraCategory, lv = level }]));

    private static IEnumerable<Growth> Heirlooms() => Crew.Where(static unit => unit.TruthEquipmentParam != null)
        .Select(static unit => new Growth(unit.TruthEquipmentParam!.Iname, unit.iname, unit.TruthEquipmentParam!.MaxLv, static (unit, level) => unit.truth_equip_lv = level));

    /// <summary>
    /// Levels count from 1 and the list from 0, so the list needs an entry for each level up to
    /// LevelMax.
    /// </summary>
    private static IEnumerable<Growth> Expeditions() => GameManager.Instance.AdventureAreaParamList!.Select(static area => new Growth(area.Iname, Renn, area.LevelMax,
        (unit, level) => unit.adv_dbs = [new JSON_AdventureDataBase { iname = area.Iname, level = level }], level => area.QuestInfoList[level - 1].BuffDesc));

    /// <summary>What each rank of a job asks for, and its polish. The words are about a new piece.</summary>
    private static IEnumerable<Growth> Equipment()
    {
        var job = Master.GetJobParam(Master.GetJobSetParam(Master.GetUnitParam(Renn).jobsets![0])!.job)!;
        for (int rank = 1; rank < JobParam.MAX_JOB_RANK; rank++)
        {
            foreach (var (slot, item) in job.GetRankupItems(rank)!.Index())
            {
                // This piece only answers for cap, experience and text; the unit gets its own from
                // JSON. Each pass makes a new one, so that every delegate keeps the piece it was
                // made with.
                var piece = new EquipData();
                piece.Setup(item);
                yield return new Growth($"{item} at rank {rank}", Renn, piece.GetRankCap(), (unit, polish) =>
                {
                    // The other slots get blank records, so that only the piece in question can
                    // change the status.
                    unit.jobs[0].equips = [.. Enumerable.Range(0, JobData.MAX_RANKUP_EQUIPS).Select(static _ => new Json_Equip())];
                    unit.jobs[0].equips[slot] = new Json_Equip { iid = 1, iname = item, exp = piece.GetNeedExp(polish) };
                }, polish => polish == 1 ? piece.ItemParam!.Expr : "", rank);
            }
        }
    }

    /// <summary>Abilities that only change values, always and for the unit alone. Those with conditions say more than numbers.</summary>
    private static IEnumerable<Growth> Knacks() =>
        from ability in Master.mAbilityParam!
        where ability.iname.StartsWith("AB_KNACK_", StringComparison.Ordinal) && OnlyNumbers().IsMatch(ability.expr)
        select new Growth(ability.iname, Renn, 1, (unit, _) => unit.abil = new Json_MasterAbility { iid = 9, iname = ability.iname }, _ => ability.expr);

    /// <summary>
    /// Lets through "Always: Attack +10, Luck +5%." but not "When hit: Attack +10.", since a name
    /// must be followed by its number. Only the start is tied down, so more text may follow the
    /// first full stop.
    /// </summary>
    [GeneratedRegex(@"^(Always: )?([A-Za-z]+ \+\d+%?(, )?)+\.")]
    private static partial Regex OnlyNumbers();
}
