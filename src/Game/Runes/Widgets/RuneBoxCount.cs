namespace VIDA;

/// <summary>How many runes lie in the player's box, and how many fit. Its button sells more room.</summary>
public class RuneBoxCount : Component
{
    public VIDA_Button StorageButton;

    /// <summary>Shows the numbers of now, wherever they stand.</summary>
    public static void Refresh()
    {
        GameParameter.UpdateValuesOfType(ParameterTypes.RUNE_NUM);
        GameParameter.UpdateValuesOfType(ParameterTypes.RUNE_STORAGE_SIZE);
    }

    protected override void Awake() => Popup.Bind(StorageButton, () => Popup.Open<RuneStorageAddWindow>(RuneStorageAddWindow.PATH, this)?.OnClosed = Refresh);
}
