namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Decides who orders the current unit now: the player, another one, or the machine.</summary>
    public void GotoMapCommand()
    {
        var battle = Core;
        var unit = battle.CurrentUnit!;
        mInGameMenu.OrNull()?.MultiAutoDisplay(true);
        if (FindUnitController(unit) is { } current && current.IsJumpCant())
        {
            battle.CommandWait(false);
            GotoState_WaitSignal<State_WaitForLog>();
            return;
        }
        battle.NotifyMapCommand();
        if (battle is { IsMultiPlay: true, EntryBattleMultiPlayTimeUp: true } && !battle.IsUnitAuto(unit))
        {
            if (battle is { MultiPlayDisconnectAutoBattle: true, IsVSForceWin: false }) GotoState_WaitSignal<State_MapCommandAI>();
            else Wait();
            return;
        }
        foreach (var figure in mTacticsUnits)
        {
            figure.AutoUpdateRotation = true;
            figure.ResetHPGauge();
        }
        bool others = battle.IsMultiPlay && unit.OwnerPlayerIndex != battle.MyPlayerIndex;
        if (unit.IsControl && mAutoActivateGimmick && !unit.IsUnitFlag(EUnitFlag.Action) && battle.CheckGridEventTrigger(unit, EEventTrigger.ExecuteOnGrid))
        {
            mAutoActivateGimmick = false;
            GotoState_WaitSignal<State_SelectGridEventV2>();
        }
        else if (battle.IsUnitAuto(unit)) GotoState_WaitSignal<State_MapCommandAI>();
        else if (unit.IsEnableMoveCondition() || unit.IsEnableActionCondition()) LetCommand(others);
        else if (!unit.IsEnableSelectDirectionCondition()) Wait();
        else if (others) GotoState_WaitSignal<State_MapCommandMultiPlay>();
        else
        {
            OfferOverview();
            mBattleUI!.OnInputDirectionStart();
            GameUtility.SetGameObjectActive(mBattleUI.CommandWindow.OrNull()?.CancelButton, false);
            GotoState_WaitSignal<State_InputDirection>();
        }

        void Wait()
        {
            battle.CommandWait(false);
            GotoState_WaitSignal<State_WaitForLog>();
        }
    }

    private void LetCommand(bool others)
    {
        if (others) RefreshOnlyMapCommand();
        else RefreshMapCommands();
        OfferOverview();
        mBattleUI!.OnCommandSelectStart();
        if (others) GotoState_WaitSignal<State_MapCommandVersus>();
        else GotoState_WaitSignal<State_MapCommandV2>();
    }

    // A skill has put away the button that lets the camera look from above.
    private void OfferOverview() => GameObjectID.FindGameObject<BattleCameraFukan>(mBattleUI.OrNull()?.FukanCameraID)?.SetDisp(true);

    /// <summary>The machine orders the unit.</summary>
    private class State_MapCommandAI : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.ShowUnitCursorOnCurrent();
            self.ShowChiefHPGauge(); // whoever only watches wants to know, too, whom it is about
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsCameraMoving) return;
            var battle = self.Core;
            if (!battle.ConditionalUnitEnd(false)) battle.UpdateMapAI(battle.IsMultiPlay && !battle.IsUnitAuto(battle.CurrentUnit!));
            self.GotoState<State_WaitForLog>();
        }
    }

    /// <summary>Another player orders a unit that may still move or act. This one may look round meanwhile.</summary>
    private class State_MapCommandVersus : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            var ui = self.mBattleUI!;
            if (ui.CommandWindow is { } window) window.OnCommandSelect = (command, _) => OnCommandSelect(self, command);
            self.ShowAllHPGauges();
            self.HideUnitCursor(self.Core.CurrentUnit);
            foreach (var plate in new[] { ui.TargetMain, ui.TargetSub, ui.TargetObjectSub, ui.TargetTrickSub }) plate.OrNull()?.Close();
            self.RestoreCameraDistance();
            self.mMapViewMode = false;
        }

        public override void Update(SceneBattle self)
        {
            self.SyncCameraPosition(onGround: true);
            if (self.Core.ConditionalUnitEnd(true)) self.GotoState<State_WaitForLog>();
        }

        public override void End(SceneBattle self)
        {
            if (self.mBattleUI.OrNull()?.CommandWindow is { } window) window.OnCommandSelect = null;
        }

        private static void OnCommandSelect(SceneBattle self, UnitCommands.CommandTypes command)
        {
            self.mBattleUI!.OnCommandSelect();
            if (command != UnitCommands.CommandTypes.Map) return;
            self.mMapViewMode = true;
            self.GotoMapViewMode();
        }
    }

    /// <summary>Another player turns a unit that can do nothing else.</summary>
    private class State_MapCommandMultiPlay : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.ShowAllHPGauges();
            self.HideUnitCursor(self.Core.CurrentUnit);
        }

        public override void Update(SceneBattle self)
        {
            self.SyncCameraPosition(onGround: false);
            if (self.Core.ConditionalUnitEnd(true)) self.GotoState<State_WaitForLog>();
        }
    }

    // Keeps the camera on somebody else's unit.
    private void SyncCameraPosition(bool onGround)
    {
        if (FindUnitController(Core.CurrentUnit) is not { } figure || Camera.Main is not { } camera) return;
        if (GameSettings.Instance.Quest.MoveCamera.OrNull() is { } place)
            (camera.Transform.Position, camera.Transform.Rotation) = (figure.Transform.Position + place.Position, place.Rotation);
        SetCameraTarget(figure, onGround);
        m_UpdateCamera = true;
    }
}
