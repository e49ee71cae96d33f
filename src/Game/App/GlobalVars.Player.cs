namespace VIDA;

public static partial class GlobalVars
{
    public static int ConceptCardNum;

    // Set when what the player owns changed behind a screen's back.
    public static bool IsDirtyConceptCardData;
    public static bool IsDirtySkinConceptCardData;
    public static bool IsDirtyRuneData;
}
