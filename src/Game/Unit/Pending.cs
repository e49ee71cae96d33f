namespace VIDA;

// What units ask of records that are still being written. Whoever brings the real ones deletes them here.

public partial class GameManager
{
    public bool IsMultiVersus { get; set; }
    public bool IsRankMatch { get; set; }
}

public partial class NotifyList
{
    /// <summary>Without a list on the screen, nothing is shown.</summary>
    public static void Push(string text) { }
}

public static class AdventureManager
{
    /// <summary>Areas without a master record give nothing, and there are no such records yet.</summary>
    public static List<BuffEffectParam> CreateAdvApplyBuffList(List<AdventureDataBase>? entries) => [];
}

public partial class MySound
{
    /// <summary>Finds no sheets yet.</summary>
    public class Voice
    {
        public Voice(string sheetName, string charName, string cueNamePrefix, bool isUnmanaged = false)
        {
        }

        public CueFile? FindAcb(string sheetName) => null;

        public void StopAll(bool fadeOut = false)
        {
        }

        public void Cleanup()
        {
        }
    }
}
