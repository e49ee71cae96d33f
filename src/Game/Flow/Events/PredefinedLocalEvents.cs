namespace VIDA;

/// <summary>Local events that the code itself raises.</summary>
public enum PredefinedLocalEvents
{
    HOME_PREPARE_UNLOAD_MENU = 0,
}
