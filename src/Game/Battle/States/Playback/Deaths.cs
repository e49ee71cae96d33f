namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Lets a story begin that waits for somebody's death, before that death shows.</summary>
    private class State_EventMapDead : State<SceneBattle>
    {
        private TacticsUnitController? mController;

        public override void Begin(SceneBattle self)
        {
            if (self.mEventScript.OrNull() is { } script && self.Core.Logs.Peek is LogDead log)
            {
                foreach (var dead in log.list_normal.Concat(log.list_sentence))
                {
                    if (self.FindUnitController(dead.self).OrNull() is not { } figure) continue;
                    self.mEventSequence = script.OnUnitDead(figure, self.mIsFirstPlay);
                    if (!self.mEventSequence) continue;
                    mController = figure;
                    self.RestoreCameraDistance();
                    self.InterpCameraTarget(figure);
                    return;
                }
            }
            self.GotoState<State_MapDead>();
        }

        public override void Update(SceneBattle self)
        {
            if (!mController || !self.IsCameraMoving) self.GotoState<State_WaitEvent<State_EventMapDead>>();
        }
    }

    /// <summary>During close-ups the dead are simply gone.</summary>
    private class State_BattleDead : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            var log = (LogDead)self.Core.Logs.Peek!;
            foreach (var dead in log.list_normal.Concat(log.list_sentence))
            {
                if (!dead.isRevival) self.OnUnitDeath(dead.self);
                self.RemoveFigure(dead.self);
            }
            self.RemoveLog();
            self.GotoState<State_WaitForLog>();
        }
    }

    /// <summary>Plays deaths and chests as a set of directions: lower priorities first, equal ones side by side.</summary>
    private partial class State_MapDead : State<SceneBattle>
    {
        private const float Near = 0.5f;

        private readonly List<DirectionBase> mList = [];

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is LogGetTreasure treasure) AddTreasure(self, treasure);
            else if (self.Core.Logs.Peek is LogDead dead) AddDeaths(self, dead);
            self.RemoveLog();
        }

        public override void Update(SceneBattle self)
        {
            for (int i = 0; i < mList.Count;)
            {
                var direction = mList[i];
                if (direction.Update()) i++;
                else mList.Remove(direction);
            }
            if (mList.Count > 0) return;
            self.RestoreCameraDistance();
            self.OnGimmickUpdate();
            self.RefreshJumpSpots();
            UnitQueue.Instance.OrNull()?.Refresh();
            self.GotoState<State_WaitGC<State_WaitForLog>>();
        }

        public override void End(SceneBattle self) => mList.Clear();

        private void AddTreasure(SceneBattle self, LogGetTreasure log)
        {
            if (!HasTreasure(log.self) || self.Core.GetUnitGridPosition(log.self) is not { } cell) return;
            var place = self.CalcGridCenter(cell);
            mList.Add(new TreasureDrop(self, this, 10, log.self, place));
            if (log.is_camera_move) mList.Add(new Camera(self, this, 0, [place]));
        }

        private void AddDeaths(SceneBattle self, LogDead log)
        {
            var places = new List<Vector3>();
            foreach (var dead in log.list_normal)
            {
                if (self.FindUnitController(dead.self).OrNull() is not { } figure) continue;
                Add(new Dead(self, this, 10, figure, dead.isRevival), dead);
                places.Add(figure.CenterPosition);
            }
            if (places.Count > 0) mList.Add(new Camera(self, this, 0, [.. places]));
            for (int i = 0; i < log.list_sentence.Count; i++)
                if (self.FindUnitController(log.list_sentence[i].self).OrNull() is { } figure)
                    Add(new CameraForcus(self, this, 100 + i, figure, log.list_sentence[i].isRevival), log.list_sentence[i]);

            void Add(Dead direction, LogDead.Param dead)
            {
                if (!dead.isRevival && HasTreasure(dead.self))
                    mList.Add(new TreasureDrop(self, this, direction.Priority + 1, dead.self, direction.Place));
                mList.Add(direction);
            }
        }

        private static bool HasTreasure(Unit? unit) => unit is { Drop: { } drop } && (unit.Side == EUnitSide.Enemy || unit.IsBreakObj) && drop.IsEnableDrop();
    }
}
