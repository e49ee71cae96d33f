namespace VIDA;

public partial class BuffEffectParam
{
    /// <summary>
    /// Combines several buffs by keeping the strongest value of each kind instead of their sum: flat value or percentage of
    /// <paramref name="judge_status"/>, whichever gives more, and the same of debuffs.
    /// </summary>
    public static void CalcExpensiveBuff(
        List<BuffEffectParam> buff_list, EElement element, BaseStatus judge_status, BaseStatus base_status, BaseStatus scale_status)
    {
        BaseStatus[] best = [new(), new(), new(), new(), new(), new()];
        foreach (var param in buff_list)
        {
            if (BuffEffect.CreateBuffEffect(param, 0, 0)?.SplitBlocks(element) is not { } blocks) continue;
            best[0].ReplaceHighest(blocks[0]);
            best[1].ReplaceLowest(blocks[1]);
            best[2].ReplaceHighest(blocks[2]);
            best[3].ReplaceLowest(blocks[3]);
            best[4].ReplaceHighest(blocks[4]);
            best[5].ReplaceLowest(blocks[5]);
        }

        var (buff, buffRate, debuff, debuffRate) = (best[0], best[2], best[3], best[5]);
        buff.Add(best[1]);
        buff.ChoiceHighest(buffRate, judge_status);
        debuff.Add(best[4]);
        debuff.ChoiceLowest(debuffRate, judge_status);
        base_status.Add(buff);
        base_status.Add(debuff);
        scale_status.Add(buffRate);
        scale_status.Add(debuffRate);
    }
}
