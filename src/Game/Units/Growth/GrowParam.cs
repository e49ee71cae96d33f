namespace VIDA;

/// <summary>A growth curve: how a status grows from the first level to the last.</summary>
public partial class GrowParam
{
    public string type;
    public List<GrowSample>? curve;

    public int GetLevelCap() => curve is { Count: > 0 } ? curve[^1].lv : 0;

    public void CalcLevelCurveStatus(int rank, BaseStatus result, UnitParam.Status ini_status, UnitParam.Status max_status)
    {
        result.Clear();
        ini_status.param.CopyTo(result.param);
        ini_status.enchant_resist?.CopyTo(result.enchant_resist);
        if (rank <= 1 || GetLevelCap() <= 1) return;
        if (rank >= GetLevelCap())
        {
            max_status.param.CopyTo(result.param);
            max_status.enchant_resist?.CopyTo(result.enchant_resist);
            return;
        }

        var (passed, passedResist) = (new int[StatusParam.MAX_STATUS], new int[EnchantParam.MAX_ENCHANT]);
        foreach (var (sample, span, taken) in StepsTo(rank))
        {
            for (var i = 0; i < passed.Length; i++)
            {
                var kind = (StatusTypes)i;
                var share = sample.status.param[kind] - passed[i];
                passed[i] += sample.status.param[kind];
                result.param[kind] += Gain(share, ini_status.param[kind], max_status.param[kind], span, taken);
            }
            if (ini_status.enchant_resist is not { } ini || max_status.enchant_resist is not { } max) continue;
            for (var i = 0; i < passedResist.Length; i++)
            {
                var share = sample.status.enchant_resist.values[i] - passedResist[i];
                passedResist[i] += sample.status.enchant_resist.values[i];
                result.enchant_resist.values[i] += (short)Gain(share, ini.values[i], max.values[i], span, taken);
            }
        }
    }

    public int CalcLevelCurveValue(int rank, int ini, int max)
    {
        if (rank <= 1 || ini == max || GetLevelCap() <= 1) return ini;
        if (rank >= GetLevelCap()) return max;
        var (value, passed) = (ini, 0);
        foreach (var (sample, span, taken) in StepsTo(rank))
        {
            value += Gain(sample.scale - passed, ini, max, span, taken);
            passed = sample.scale;
        }
        return value;
    }

    /// <summary>
    /// The points up to a level, each with its levels and how many of them are gone. The levels of all earlier points are taken
    /// off a point, so tables with more than one point are written with that in mind.
    /// </summary>
    private IEnumerable<(GrowSample Sample, int Span, int Taken)> StepsTo(int rank)
    {
        var (left, earlier) = (rank - 1, 0);
        foreach (var sample in curve!)
        {
            var span = sample.lv - 1 - earlier;
            yield return (sample, span, Math.Min(left, span));
            if (sample.lv >= rank) yield break;
            left = rank - 1 - sample.lv;
            earlier += sample.lv;
        }
    }

    private static int Gain(int share, int ini, int max, int span, int taken) =>
        span == 0 ? 0 : (int)((long)share * (max - ini) / 100 * 100000 / span * taken / 100000);
}
