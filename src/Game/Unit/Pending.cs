namespace VIDA;

// What units ask of records that are still being written. Whoever brings the real ones deletes them here.

public partial class GameManager
{
    public bool IsMultiVersus { get; set; }
    public bool IsRankMatch { get; set; }
}

public static class AdventureManager
{
    /// <summary>Areas without a master record give nothing, and there are no such records yet.</summary>
    public static List<BuffEffectParam> CreateAdvApplyBuffList(List<AdventureDataBase>? entries) => [];
}
