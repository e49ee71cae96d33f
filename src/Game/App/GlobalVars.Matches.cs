namespace VIDA;

// Multiplayer rooms and versus.
public static partial class GlobalVars
{
    public static VERSUS_TYPE SelectedMultiPlayVersusType;
}
