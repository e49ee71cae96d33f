namespace VIDA;

// Skills that take time: their beginning, the moment when they go off, and units that jump out of sight meanwhile.
public partial class SceneBattle
{
    private class State_PrepareCast : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            var log = (LogCast)self.Core.Logs.Peek!;
            self.TellCast(log.self);
            if (log.type == ECastTypes.Jump)
            {
                self.GotoState<State_JumpCastStart>();
                return;
            }
            self.FindUnitController(log.self).OrNull()?.ChargeIcon?.Open();
            if (log.self.CastSkill is { TeleportType: not eTeleportType.None }) self.RefreshJumpSpots();
            self.RemoveLog();
            self.GotoState<State_WaitForLog>();
        }
    }

    private class State_JumpCastStart : State<SceneBattle>
    {
        private const float WaitTime = 1;

        private TacticsUnitController mCasterController = null!;
        private float CountTime;
        private bool mDirection = true;

        public override void Begin(SceneBattle self)
        {
            var log = (LogCast)self.Core.Logs.Peek!;
            mCasterController = self.FindUnitController(log.self)!;
            self.RemoveLog();
            mDirection = self.Core.IsSkillDirection;
            if (!mDirection) return;
            self.m_UpdateCamera = true;
            self.LookClosely(mCasterController);
        }

        public override void Update(SceneBattle self)
        {
            if (!mDirection)
            {
                mCasterController.SetVisible(false);
                mCasterController.ChargeIcon?.Open();
                self.GotoState<State_WaitForLog>();
            }
            else if (CountTime < WaitTime)
            {
                CountTime += Clock.Delta;
                if (CountTime < WaitTime) return;
                mCasterController.CastJump();
                mCasterController.ChargeIcon?.Open();
            }
            else if (mCasterController.IsCastJumpStartComplete)
            {
                self.GotoState<State_WaitForLog>();
            }
        }

        public override void End(SceneBattle self)
        {
            self.RefreshJumpSpots();
            self.m_UpdateCamera = false;
        }
    }

    private class State_CastSkillStart : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            var skill = self.Core.CurrentUnit?.CastSkill;
            if (skill is { CastType: ECastTypes.Jump })
            {
                self.GotoState<State_CastSkillStartJump>();
                return;
            }
            if (skill is not null) self.CloseChargeIcon();
            if (skill is { EffectType: SkillEffectTypes.Changing }) self.GotoState<State_CastSkillStartChange>();
            else self.LetCastSkillGoOff();
        }
    }

    private class State_CastSkillStartJump : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.CloseChargeIcon();
            self.LetCastSkillGoOff();
        }
    }

    private class State_CastSkillStartChange : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.LetCastSkillGoOff();
    }

    private class State_CastSkillEnd : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.HideUnitCursor(self.Core.CurrentUnit); // before the next one's turn comes
            self.Core.CastSkillEnd();
            self.RemoveLog();
            self.RefreshJumpSpots();
        }

        public override void Update(SceneBattle self) => self.GotoState<State_WaitForLog>();
    }

    /// <summary>Units that were up in the air come down, one shortly after another.</summary>
    private class State_JumpFall : State<SceneBattle>
    {
        private const float WAIT_TIME = 0.5f;
        private const float DELAY_TIME = 0.1f;

        private readonly List<TacticsUnitController> mCasterLists = [];
        private LogFall? mLog;
        private bool mDirection = true;
        private float mPassedTime;
        private int mFallen;

        public override void Begin(SceneBattle self)
        {
            mLog = self.Core.Logs.Peek as LogFall;
            foreach (var fall in mLog?.mLists ?? [])
            {
                if (self.FindUnitController(fall.mSelf).OrNull() is not { } caster) continue;
                if (fall.mLanding is { } landing)
                {
                    var place = self.CalcGridCenter(landing);
                    caster.SetStartPos(place);
                    caster.Transform.Position = place;
                }
                mCasterLists.Add(caster);
            }
            self.RemoveLog();
            mDirection = self.Core.IsSkillDirection;
            if (!mDirection || mCasterLists.Count == 0) return;
            self.m_UpdateCamera = true;
            self.FrameFigures(mCasterLists.Select(static caster => caster.Unit!), GameSettings.Instance.GameCamera_SkillCameraDistance);
        }

        public override void Update(SceneBattle self)
        {
            if (!mDirection)
            {
                foreach (var caster in mCasterLists)
                {
                    caster.SetVisible(true);
                    caster.ChargeIcon?.Close();
                }
            }
            else if (!HaveAllFallen())
            {
                return;
            }
            else if (mCasterLists.Count > 0)
            {
                self.RestoreCameraDistance();
            }
            self.GotoState<State_WaitForLog>();
        }

        public override void End(SceneBattle self)
        {
            self.RefreshJumpSpots();
            self.m_UpdateCamera = false;
        }

        private bool HaveAllFallen()
        {
            mPassedTime += Clock.Delta;
            for (; mFallen < mCasterLists.Count && mPassedTime >= WAIT_TIME + mFallen * DELAY_TIME; mFallen++)
            {
                mCasterLists[mFallen].CastJumpFall(mLog!.mIsPlayDamageMotion);
                mCasterLists[mFallen].ChargeIcon?.Close();
            }
            return mFallen == mCasterLists.Count && mCasterLists.TrueForAll(static caster => caster.IsFinishedCastJumpFall);
        }
    }

    private void CloseChargeIcon() => FindUnitController(Core.CurrentUnit).OrNull()?.ChargeIcon?.Close();

    private void LetCastSkillGoOff()
    {
        Core.CastSkillStart();
        RemoveLog();
        GotoState<State_WaitForLog>();
    }
}
