namespace VIDA;

public static partial class SortUtility
{
    /// <summary>One switch of the player's sort settings.</summary>
    public partial class SortPrefsData
    {
        public string m_MajorKey;
        public string m_MinorKey;
    }
}
