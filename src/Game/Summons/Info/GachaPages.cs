namespace VIDA;

/// <summary>The pages about the summon of the open tab: its story, its chances and whom it features. They lie side by side on the game's site.</summary>
internal static class GachaPages
{
    public const string Chances = "_rate", Featured = "_pick";

    /// <summary>Where its story is; the others have a word more.</summary>
    public static string Base => FlowNode_Variable.Get("SHARED_WEBWINDOW_URL2") ?? "";

    public static GachaTopParamNew? Shown => GachaWindow.Instance?.GetCurrentGacha()?.FirstOrDefault();

    /// <summary>Has the next <see cref="SharedWebWindow"/> show one of them, or its notice where there is none.</summary>
    public static void Choose(string address, string suffix) =>
        FlowNode_Variable.Set(SharedWebWindow.AddressVariable, address == "" ? "" : address + suffix);
}
