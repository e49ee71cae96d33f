namespace VIDA;

public partial class SceneBattle
{
    /// <summary>After a defeat all stand up again, or all leave.</summary>
    private sealed class State_MultiPlayContinue : State_MultiPlayContinueBase
    {
        protected override void OpenUI(bool roomOwner)
        {
            if (roomOwner) self.Notices!.StartSelectContinue();
            else self.Notices!.ShowWaitContinue();
        }

        protected override void CloseUI(bool roomOwner)
        {
            if (!roomOwner) self.Notices!.HideWaitContinue();
        }

        /// <summary>Each player has the battle under a number of their own, and keeps it.</summary>
        protected override void ExecContinue(int seed)
        {
            self.ContinueBattle(self.Core.BtlID, seed);
            if (Room.IsHost())
            {
                Room.OpenRoom(self.Core.IsMultiTower, true);
                Room.UpdateRoomParam(PhotonManager.RP_KEY_CONTINUES, self.Core.ContinueCount);
            }
            BattleSpeedController.OnContinue();
        }

        protected override void Cancel()
        {
            self.SendIgnoreMyDisconnect();
            self.GotoState_WaitSignal<State_ExitQuest>();
        }
    }
}
