namespace VIDA;

/// <summary>Asks before a download how much may be fetched.</summary>
public partial class UlmyDownloadWarning : Component
{
    public Label? Txt_Yes;
    public Label? Txt_No;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickYes;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickNo;
}
