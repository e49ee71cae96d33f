namespace VIDA;

public partial class GameSettings
{
    /// <summary>What every opened window's canvas is copied from.</summary>
    public Canvas? Canvas2D;
    public DialogSettings Dialogs = new();

    /// <summary>Templates of the windows that tell or ask the player something.</summary>
    [Serializable]
    public sealed class DialogSettings
    {
        public Win_Btn_DecideCancel_FL_Check_C? YesNoDialogWithCheckBox;
        public Win_Btn_DecideCancel_FL_C? YesNoDialog;
        public Win_Btn_Decide_Title_Flx? YesDialogWithTitle;
        public Win_Btn_YN_Title_Flx? YesNoDialogWithTitle;
        public Win_Btn_Decide_Flx? YesDialog;
        public Win_SysMessage_Flx? SysMsgDialog;
    }
}
