namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player chooses an item.</summary>
    private class State_SelectItemV2 : State_Choice
    {
        public override void Begin(SceneBattle self)
        {
            self.InterpCameraTargetToCurrent();
            if (self.mBattleUI!.ItemWindow is { } window) window.OnSelectItem = OnSelectItem;
            self.mOnRequestStateChange = OnStateChange;
            self.StepToNear(self.Core.CurrentUnit!);
            self.ShowActingPlate(); // with the HP that some items restore
        }

        public override void End(SceneBattle self)
        {
            if (self.mBattleUI.OrNull()?.ItemWindow is { } window) window.OnSelectItem = null;
            self.mOnRequestStateChange = null;
            self.mBattleUI.OrNull()?.TargetMain.OrNull()?.Close();
        }

        private void OnSelectItem(ItemData item)
        {
            self.mBattleUI!.OnItemSelectEnd();
            self.GotoSelectTarget(item, self.GotoItemSelect, self.OnSelectItemTarget);
        }

        private void OnStateChange(StateTransitionTypes type)
        {
            if (type != StateTransitionTypes.Back) return;
            self.mBattleUI!.OnItemSelectEnd();
            self.GotoMapCommand();
        }
    }
}
