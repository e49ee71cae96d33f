namespace VIDA;

public static partial class AdventureManager
{
    /// <summary>The lasting buffs that the levels of these areas give to every unit.</summary>
    public static List<BuffEffectParam> CreateAdvApplyBuffList(List<AdventureDataBase>? entries) =>
    [
        .. (entries ?? []).Select(static entry => AdventureAreaParam.GetParam(entry.AreaIname)?.QuestInfoList.ElementAtOrDefault(entry.Level - 1)?.BuffParam)
            .OfType<BuffEffectParam>().Where(static buff => buff.chk_timing == EffectCheckTimings.Eternal),
    ];
}
