namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The story of the map or quest, and the part of it that was started last.</summary>
    internal EventScript? mEventScript;
    internal EventScript.Sequence? mEventSequence;

    /// <summary>Lets the story finish; without one it costs no frame.</summary>
    private class State_WaitEvent<T> : State<SceneBattle> where T : State<SceneBattle>, new()
    {
        public override void Begin(SceneBattle self)
        {
            if (self.mEventSequence)
            {
                self.ToggleUserInterface(false);
                self.m_UpdateCamera = false;
                self.SetPrioritizedUnit(null);
                self.HideAllHPGauges();
                self.HideAllUnitOwnerIndex();
                self.SetAutoUpdateRotation(false);
            }
            Update(self);
        }

        public override void Update(SceneBattle self)
        {
            if (self.mEventSequence.OrNull() is { } sequence)
            {
                if (self.IsCameraMoving || sequence.IsPlaying) return;
                Objects.DestroyNow(sequence.GameObject);
                self.mEventSequence = null;
            }
            self.SetAutoUpdateRotation(true);
            self.ResetCameraTarget();
            self.m_UpdateCamera = true;
            self.GotoState<T>();
        }

        public override void End(SceneBattle self) => self.ToggleUserInterface(true);
    }

    private void SetAutoUpdateRotation(bool on)
    {
        foreach (var figure in mTacticsUnits) figure.AutoUpdateRotation = on;
    }
}
