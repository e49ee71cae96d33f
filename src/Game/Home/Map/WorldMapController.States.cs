/*
 * Moves the map between the whole world and one land by following mCurrentArea, which GotoArea
 * sets from outside. WorldSelect waits for a land, World2Area zooms in, AreaSelect waits until the
 * choice changes, and Area2World zooms out. mPrevArea is the land being shown or left, and
 * mNextArea the one to enter after a change straight from land to land. Both zooms take their
 * share of the way from State_Zoom and apply it to the map's transform and the land's opacity.
 */
namespace VIDA;

// Between the world and one land. A change of mind halfway turns the zoom round where it is.
public partial class WorldMapController
{
    private readonly record struct View(Vector2 Position, Vector2 Scale);

    private View WholeWorld => new(mInitPos, mInitScale);

    private void Show(View from, View to, float share) =>
        (Own.AnchoredPosition, Own.LocalScale) = (Vector2.Lerp(from.Position, to.Position, share), new(Vector2.Lerp(from.Scale, to.Scale, share), 1));

    /// <summary>
    /// mCurrentArea is null when the player goes back to the world, and another land when one was
    /// chosen directly; mNextArea carries that on to WorldSelect.
    /// </summary>
    private void Leave(AreaMapController area)
    {
        (mPrevArea, mNextArea) = (area, mCurrentArea);
        mStateMachine!.GotoState<State_Area2World>();
    }

    private sealed class State_WorldSelect : State<WorldMapController>
    {
        public override void Begin(WorldMapController self)
        {
            if (!self.mNextArea) return;
            (self.mCurrentArea, self.mNextArea) = (self.mNextArea, null);
            self.mStateMachine!.GotoState<State_World2Area>();
        }

        public override void Update(WorldMapController self)
        {
            if (self.mCurrentArea) self.mStateMachine!.GotoState<State_World2Area>();
        }
    }

    private sealed class State_AreaSelect : State<WorldMapController>
    {
        private AreaMapController mArea = null!;

        public override void Begin(WorldMapController self) => mArea = self.mPrevArea!;

        public override void Update(WorldMapController self)
        {
            if (self.mCurrentArea != mArea) self.Leave(mArea);
        }
    }

    private abstract class State_Zoom : State<WorldMapController>
    {
        private float mTransition;

        protected bool IsOver => mTransition >= 1;

        /// <summary>How much of the way lies behind after this frame.</summary>
        protected float Advance(WorldMapController self)
        {
            // The blur gets the even progress, while the caller gets an eased one that starts fast
            // and ends slowly. With TransitionTime 1, a first frame of 0.25 seconds gives
            // sin(π/8), about 0.38 of the way.
            mTransition = Math.Min(mTransition + Clock.Delta / self.TransitionTime, 1);
            self.SetRadialBlurStrength(mTransition);
            return MathF.Sin(mTransition * MathF.PI / 2);
        }
    }

    private sealed class State_World2Area : State_Zoom
    {
        private AreaMapController mTarget = null!;
        private Vector2 mTargetPosition;
        private View desired;

        public override void Begin(WorldMapController self)
        {
            if (self.mPrevArea != self.mCurrentArea) self.mPrevArea.OrNull()?.SetOpacity(0);
            self.mPrevArea = mTarget = self.mCurrentArea!;
            var place = (RectTransform)mTarget.Transform;
            // The view in which the land stands at the map's starting scale, with its place moved
            // to the map's anchor. For a starting scale of 1, a land of scale 0.25 at (100, 50)
            // gives scale 4 and position (-400, -200).
            var scale = self.mInitScale / place.LocalScale.AsVector2();
            (mTargetPosition, desired) = (place.AnchoredPosition, new(-place.AnchoredPosition * scale, scale));
            if (!self.AutoSelectArea) return;
            // The flag serves for one entry: it is cleared here, and the map jumps to the end of
            // the zoom.
            self.AutoSelectArea = false;
            mTarget.SetOpacity(1);
            self.Show(desired, desired, 1);
            self.mStateMachine!.GotoState<State_AreaSelect>();
        }

        public override void Update(WorldMapController self)
        {
            // Turning back to the world breaks off the zoom. Another land chosen meanwhile does
            // not: this zoom runs to its end, and AreaSelect then notices the difference.
            if (!self.mCurrentArea)
            {
                self.Leave(mTarget);
                return;
            }
            float share = Advance(self);
            mTarget.SetOpacity(share);
            self.Show(self.WholeWorld, desired, share);
            // Turns the land's position into a share of the map's size, counted from a corner: on
            // a map 1000 wide, x = 250 becomes 0.75.
            self.RadialBlurEffect.OrNull()?.Focus = mTargetPosition / self.Own.Rect.Size + new Vector2(0.5f);
            if (IsOver) self.mStateMachine!.GotoState<State_AreaSelect>();
        }
    }

    private sealed class State_Area2World : State_Zoom
    {
        private View start;

        public override void Begin(WorldMapController self)
        {
            // On the way from land to land there is no zoom out: the old land is hidden at once,
            // and WorldSelect sends the map into the next.
            if (self.mCurrentArea) Finish(self);
            // Starts from where the map stands now, so a zoom in that was broken off turns back
            // without a jump.
            start = new(self.Own.AnchoredPosition, self.Own.LocalScale.AsVector2());
        }

        public override void Update(WorldMapController self)
        {
            if (self.mCurrentArea)
            {
                self.mStateMachine!.GotoState<State_World2Area>();
                return;
            }
            float share = Advance(self);
            self.mPrevArea!.SetOpacity(1 - share);
            self.Show(start, self.WholeWorld, share);
            if (IsOver) Finish(self);
        }

        private static void Finish(WorldMapController self)
        {
            self.mPrevArea!.SetOpacity(0);
            self.mStateMachine!.GotoState<State_WorldSelect>();
        }
    }
}
