/*
 * Turns the JSON of a growth curve into the samples that the curve calculations walk through.
 * Deserialize reads type and points, ReadSample builds one point, and the two Fill methods write
 * runs of numbers into the element and condition blocks. The numbers are matched by position
 * alone, so the order of arguments must agree with EElement and ConditionKinds.
 */
namespace VIDA;

public partial class GrowParam
{
    // The conditions that curves speak of, in the order of their keys.
    private static readonly EnchantTypes[] ConditionKinds =
    [
        EnchantTypes.Poison, EnchantTypes.Paralysed, EnchantTypes.Stun, EnchantTypes.Sleep, EnchantTypes.Charm,
        EnchantTypes.Stone, EnchantTypes.Blind, EnchantTypes.DisableSkill, EnchantTypes.DisableMove,
        EnchantTypes.DisableAttack, EnchantTypes.Zombie, EnchantTypes.DeathSentence, EnchantTypes.Berserk,
        EnchantTypes.Knockback, EnchantTypes.ResistBuff, EnchantTypes.ResistDebuff, EnchantTypes.Stop, EnchantTypes.Fast,
        EnchantTypes.Slow, EnchantTypes.Donsoku, EnchantTypes.Rage, EnchantTypes.DecCT, EnchantTypes.IncCT,
    ];

    /// <summary>
    /// Null input gives false and changes nothing. If only the curve is missing, the type is still
    /// taken, the curve stays as it was and the result is true.
    /// </summary>
    public bool Deserialize(JSON_GrowParam? json)
    {
        if (json == null) return false;
        type = json.type;
        if (json.curve != null) curve = [.. json.curve.Select(ReadSample)];
        return true;
    }

    private static GrowSample ReadSample(JSON_GrowCurve json)
    {
        var sample = new GrowSample { lv = json.lv, scale = json.val };
        // This is the sample's own status object, so what is written to it below ends up in the
        // returned sample.
        var status = sample.status;
        StatusParam.Of(json.hp, json.mp, json.atk, json.def, json.mag, json.mnd, json.dex, json.spd, json.cri, json.luk).CopyTo(status.param);
        Fill(status.element_assist, json.afi, json.awa, json.awi, json.ath, json.ash, json.ada);
        Fill(status.element_resist, json.rfi, json.rwa, json.rwi, json.rth, json.rsh, json.rda);
        // The 23 values stand in the order of ConditionKinds. Swapping two would put them under
        // the wrong conditions without any error.
        Fill(
            status.enchant_assist,
            json.apo, json.apa, json.ast, json.asl, json.ach, json.asn, json.abl, json.ans, json.anm, json.ana, json.azo,
            json.ade, json.abe, json.akn, json.abf, json.adf, json.acs, json.acu, json.acd, json.ado, json.ara, json.adc,
            json.aic);
        Fill(
            status.enchant_resist,
            json.rpo, json.rpa, json.rst, json.rsl, json.rch, json.rsn, json.rbl, json.rns, json.rnm, json.rna, json.rzo,
            json.rde, json.rbe, json.rkn, json.rbf, json.rdf, json.rcs, json.rcu, json.rcd, json.rdo, json.rra, json.rdc,
            json.ric);
        return sample;
    }

    /// <summary>
    /// The first value goes to Fire and each further one to the next number in EElement, so the
    /// third lands at Fire + 2.
    /// </summary>
    private static void Fill(ElementParam block, params ReadOnlySpan<int> values)
    {
        for (var i = 0; i < values.Length; i++) block[(EElement)((int)EElement.Fire + i)] = (short)values[i];
    }

    /// <summary>
    /// Value i belongs to ConditionKinds[i]. Fewer values leave the remaining conditions untouched,
    /// while more than the table holds would throw. A new condition therefore needs an entry in the
    /// table and an argument in both calls, at the same place.
    /// </summary>
    private static void Fill(EnchantParam block, params ReadOnlySpan<int> values)
    {
        for (var i = 0; i < values.Length; i++) block[ConditionKinds[i]] = (short)values[i];
    }
}
