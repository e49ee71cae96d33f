namespace VIDA;

// The camera looks a little past its target, so that the picture holds the map instead of the sky and nobody stands behind the
// plates at the top.
public partial class SceneBattle
{
    /// <summary>As parts of the picture's height: who stands above the one has the head behind plates, and below the other lie the buttons.</summary>
    private const float HighestFeet = 0.67f, LowestFeet = 0.22f;

    /// <summary>The same for the middle of a figure.</summary>
    private const float HighestWaist = HighestFeet + 0.06f;

    /// <summary>What the guide says below may not hide the crew that he says it to, nor a forecast or the plate of a unit whom it is about.</summary>
    private const float AboveWords = 0.31f;

    /// <summary>The lower corner that the buttons take in the player's turn, and how far whose turn it is may go aside for it.</summary>
    private const float LeftOfButtons = 0.69f, TopOfButtons = 0.46f, MostLeft = 0.2f;

    /// <summary>How far the camera may step back to show everybody, also while one looks round, and by how much at a time.</summary>
    private const float MostBack = 7, MostBackToLook = 14, Step = 0.5f;

    /// <summary>From the feet of most people to their gauge. Whoever is taller needs as much more room above.</summary>
    private const float UsualHeight = 1.5f;

    private Vector3 mFraming;
    private float mStepBack;
    private Vector4 mFramingSpeed;

    // Players who have moved the view themselves look where they like, until the battle leads it elsewhere.
    private bool mIsViewMoved;

    // The target was chosen so that certain figures are seen, as they won't be from beside it.
    private bool mIsViewExact;

    private void UpdateFraming(bool immediate)
    {
        var (wanted, back) = (Vector3.Zero, mIsViewMoved ? mStepBack : 0);
        bool isAiming = mOnUnitFocus is not null && mTargetSelectorParam.Skill is not null; // and not only looking round
        if (!mIsViewMoved && !mIsViewExact && !isAiming && Battle?.CurrentMap is { } map)
        {
            wanted = new(Inward(m_CameraPosition.X, map.Width), 0, Inward(m_CameraPosition.Z, map.Height));
            if (!isUpView && IsAtTurn(m_CameraPosition) && Camera.Main is { } camera)
            {
                var standing = mTacticsUnits.FindAll(static figure => figure && figure.Unit is { IsDead: false, IsEntry: true, IsGimmick: false });
                bool isTold = mOnUnitFocus is not null || UlmyHighlightObject.Instance() is { SpeaksBelow: true };
                var told = isTold ? standing.FindAll(static figure => figure.Unit!.Side == EUnitSide.Player) : [];
                (var onward, back) = BelowPlates(camera, m_CameraPosition + wanted + CameraHeight, standing, told, isTold ? AboveWords : LowestFeet);
                wanted += onward;
                if (IsInState<State_MapCommandV2>()) wanted += BesideButtons(camera, m_CameraPosition + wanted + CameraHeight, back, standing);
            }
        }
        else if (!mIsViewMoved && !isUpView && mTargetSelectorParam.Skill is not null && Camera.Main is { } camera &&
            FindUnitController(Battle?.CurrentUnit).OrNull() is { } aiming)
        {
            (wanted, back) = BelowPlates(camera, m_CameraPosition + CameraHeight, [aiming], [aiming], AboveWords);
        }
        var view = new Vector4(wanted, back);
        if (immediate) mFramingSpeed = default;
        else view = Glide(new(mFraming, mStepBack), view, ref mFramingSpeed, haste: 8);
        (mFraming, mStepBack) = (view.AsVector3(), view.W);

        float Inward(float at, int size)
        {
            float margin = Math.Clamp((m_TargetCameraDistance - 8) / 3, 0, size / 2f);
            return Math.Clamp(at, margin, size - margin) - at;
        }
    }

    /// <summary>
    /// How far the view must go to the right, so that nobody stands under the buttons, where a click would give an order instead. Who is
    /// too far off for that waits until the view comes there.
    /// </summary>
    private Vector3 BesideButtons(Camera camera, Vector3 point, float back, List<TacticsUnitController> shown)
    {
        var rotation = TargetCamera.CalcCameraRotation(new(GameSettings.Instance.GameCamera_AngleX, m_CameraAngle, 0));
        var (right, up, ahead) = (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitZ, rotation));
        float high = 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360), wide = high * Viewport.Width / Viewport.Height, room = Way(m_CameraPosition, MostLeft);
        return right * shown.Select(static figure => figure.CenterPosition).Where(IsLow).Select(place => Way(place, LeftOfButtons)).Where(way => way <= room).Append(0).Max();

        float Away(Vector3 place) => m_TargetCameraDistance + back + Vector3.Dot(place - point, ahead);

        bool IsLow(Vector3 place) => Vector3.Dot(place - point, up) < (TopOfButtons - 0.5f) * high * Away(place);

        // The way after which a place is seen at that part of the picture's width.
        float Way(Vector3 place, float across) => Vector3.Dot(place - point, right) - (across - 0.5f) * wide * Away(place);
    }

    // While skills play, the view belongs to those whom they concern.
    private bool IsAtTurn(Vector3 place) => IsInState<State_AnimateMove>() ||
        FindUnitController(Battle?.CurrentUnit).OrNull() is { } figure && Vector3.Distance(figure.Transform.Position with { Y = 0 }, place with { Y = 0 }) < 0.5f;

    /// <summary>
    /// How far the view must go on, and the camera back, so that units at the far side come out from under the plates while its target
    /// and those who may not be hidden below stay above the lowest place. Who is too far off for that waits until the view comes there.
    /// </summary>
    private (Vector3 Onward, float Back) BelowPlates(Camera camera, Vector3 point, List<TacticsUnitController> shown, List<TacticsUnitController> raised, float lowest)
    {
        var rotation = TargetCamera.CalcCameraRotation(new(GameSettings.Instance.GameCamera_AngleX, m_CameraAngle, 0));
        var (up, ahead) = (Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitZ, rotation));
        var onward = Vector3.Normalize(ahead with { Y = 0 });
        float high = 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360), needed = 0, back = 0;
        float most = mOnUnitFocus is not null && mTargetSelectorParam.Skill is null ? MostBackToLook : MostBack;
        foreach (var feet in shown.Select(Standing).Prepend(m_CameraPosition))
        {
            float away = back;
            while (away <= most && !Fits(feet, away)) away += Step;
            if (away > most) continue;
            back = away;
            needed = Math.Max(needed, Way(feet, HighestFeet, back));
        }
        return (onward * Math.Max(Math.Min(needed, Room(back)), Way(m_CameraPosition, HighestFeet, back)), back);

        static Vector3 Standing(TacticsUnitController figure)
        {
            var feet = figure.Transform.Position;
            return feet with { Y = Math.Max(feet.Y, (figure.UIDispPosition + GaugeLift).Y - UsualHeight) };
        }

        bool Fits(Vector3 feet, float back) => Way(feet, HighestFeet, back) <= Room(back);

        // The way after which the first of those who have to be seen gets too low.
        float Room(float back) => raised.Select(figure => Way(figure.Transform.Position, lowest, back)).Append(Way(m_CameraPosition, lowest, back)).Min();

        // The way after which a place is seen at that part of the picture's height.
        float Way(Vector3 place, float height, float back)
        {
            float slope = high * (height - 0.5f);
            var from = place - point;
            return (Vector3.Dot(from, up) - slope * (m_TargetCameraDistance + back + Vector3.Dot(from, ahead))) / (Vector3.Dot(onward, up) - slope * Vector3.Dot(onward, ahead));
        }
    }
}
