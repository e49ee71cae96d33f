namespace VIDA;

public partial class SceneBattle
{
    private readonly CloseBattleUIWindow mCloseBattleUIWindow = new();

    /// <summary>Message boxes that close together when the player's choice ends.</summary>
    public sealed class CloseBattleUIWindow
    {
        private readonly List<Win_Btn_Decide_Title_Flx> mMsgBox = [];
        private readonly List<Win_Btn_DecideCancel_FL_C> mYesNoDlg = [];

        public void Add(GameObject? go)
        {
            if (go.OrNull()?.Get<Win_Btn_Decide_Title_Flx>() is { } message) mMsgBox.Add(message);
            if (go.OrNull()?.Get<Win_Btn_DecideCancel_FL_C>() is { } question) mYesNoDlg.Add(question);
        }

        public void CloseAll()
        {
            foreach (UIDialog window in mMsgBox.Concat<UIDialog>(mYesNoDlg))
                if (window) window.BeginClose();
            mMsgBox.Clear();
            mYesNoDlg.Clear();
        }
    }
}
