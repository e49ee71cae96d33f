namespace VIDA;

public partial class TacticsUnitController
{
    private sealed class State_Dodge() : State_Once(ID_BATTLE_DODGE, 0.1f, 0.1f)
    {
        public override void Begin(TacticsUnitController self)
        {
            self.mUnit?.PlayBattleVoice("battle_0017");
            base.Begin(self);
        }
    }

    private sealed class State_NormalDamage() : State_Once(ID_BATTLE_DAMAGE_NORMAL, 0.1f, 0.1f);

    /// <summary>Spins on the spot. The unit itself keeps its facing.</summary>
    private sealed class State_Kirimomi : State
    {
        private Quaternion mRotationOld;

        public override void Begin(TacticsUnitController self) => mRotationOld = self.UnitObject?.Transform.LocalRotation ?? Quaternion.Identity;

        public override void Update(TacticsUnitController self) =>
            self.UnitObject?.Transform.LocalRotation = Angles.Euler(0, Clock.Now * GameSettings.Instance.Quest.KirimomiRotationRate % 360, 0);

        public override void End(TacticsUnitController self) => self.UnitObject?.Transform.LocalRotation = mRotationOld;
    }

    private sealed class State_Down : State
    {
        public override void Begin(TacticsUnitController self) => self.PlayAnimation(ID_BATTLE_DOWN, true);
    }

    /// <summary>Falls, and is gone.</summary>
    private sealed class State_Dead : State
    {
        private bool mGone;

        public override void Begin(TacticsUnitController self)
        {
            self.RootMotionMode = RootMotionModes.Discard;
            self.PlayAnimation(ID_BATTLE_DEAD, false);
            if (self.IsBreakObj) return;
            self.mUnit?.PlayBattleVoice("battle_0028");
            MySound.Instance.PlaySEOneShot("SE_6050", 0);
        }

        public override void Update(TacticsUnitController self)
        {
            if (mGone || self.GetRemainingTime(ID_BATTLE_DEAD) > 0) return;
            mGone = true;
            Objects.Destroy(self.GameObject);
            if (!self.IsBreakObj) MySound.Instance.PlaySEOneShot("SE_6051", 0);
        }
    }

    private sealed class State_BigUnitBsIdle : State
    {
        public override void Begin(TacticsUnitController self) => self.PlayAnimation(ID_BATTLE_BIGUNIT_BS_IDLE, true);
    }

    private sealed class State_BigUnitBsDamage() : State_Once(ID_BATTLE_BIGUNIT_BS_DAMAGE, 0, 0.1f)
    {
        protected override void Finish(TacticsUnitController self) => self.PlayBigUnitBsIdle();
    }
}
