/*
 * Hangs copies of prefabs on a figure and keeps each copy in a field, which also tells whether
 * that mark is there. Showing a cursor, the versus or owner mark, or a charge target again keeps
 * the copy it has, while a new aura replaces the old one. Most copies are children of the figure's
 * transform and so move with it; the owner mark is drawn on a canvas and follows through a
 * projector. The versus cursor, owner mark and drain effect are made first and then switched on
 * and off by their own methods.
 */
namespace VIDA;

// What else floats around a figure: cursors, marks of who plays it, auras.
public sealed partial class UnitSigns
{
    private GameObject? mRenkeiAuraEffect;
    private GameObject? mDrainEffect;
    private GameObject? mChargeGrnTargetUnitEffect;
    private GameObject? mChargeRedTargetUnitEffect;
    private GameObject? mVersusCursor;
    private Transform? mVersusCursorRoot;
    private GameObject? mOwnerIndexUI;
    private UnitCursor? mUnitCursor;

    public bool HasCursor => mUnitCursor;

    public void ShowCursor(UnitCursor? prefab, Color color)
    {
        // A cursor that is already there stays as it is, so a new colour takes hold only after
        // HideCursor.
        if (mUnitCursor || !prefab) return;
        mUnitCursor = Objects.Copy(prefab!, Transform);
        mUnitCursor.Color = color;
        mUnitCursor.Transform.LocalPosition = new(0, 0.05f, 0); // just above the ground
        // Leaves when there is no unit or it has normal size, so the prefab's own scales stay. A
        // big unit of 2 by 2 gets a loop scale of 2, and starts and ends at 4.
        if (Unit is not { IsNormalSize: false }) return;
        mUnitCursor.LoopScale = (Unit.SizeX + Unit.SizeY) * 0.5f;
        mUnitCursor.StartScale = mUnitCursor.EndScale = mUnitCursor.LoopScale + 2;
    }

    public void HideCursor(bool immediate = false)
    {
        if (!mUnitCursor) return;
        if (immediate) Objects.Destroy(mUnitCursor!.GameObject);
        else mUnitCursor!.FadeOut();
        // Forgotten at once even while it still fades, so HasCursor turns false and ShowCursor can
        // make a new one meanwhile.
        mUnitCursor = null;
    }

    /// <summary>
    /// True means that the cursor exists, whether made now or before; false means that there was no
    /// template to copy.
    /// </summary>
    public bool CreateVersusCursor(GameObject? templeteUI)
    {
        if (mVersusCursor) return true;
        if (!templeteUI) return false;
        mVersusCursor = Objects.Copy(templeteUI!, Transform);
        mVersusCursor.Transform.LocalPosition = new(0, 1.3f, 0);
        mVersusCursor.Transform.LocalScale = new(0.4f);
        GameUtility.SetLayer(mVersusCursor, GameUtility.LayerUI, true);
        mVersusCursorRoot = mVersusCursor.Transform.Find("Root");
        return true;
    }

    public void ShowVersusCursor(bool show) => GameUtility.SetGameObjectActive(mVersusCursor, show);

    public void PlayVersusCursor(bool play)
    {
        // Without a child named "Root" there is nothing to animate, and the call does nothing.
        if (mVersusCursorRoot) GameUtility.EnableBehaviour<Animator>(mVersusCursorRoot, play);
    }

    /// <summary>Marks who of the players in the room owns the unit.</summary>
    public bool CreateOwnerIndexUI(Canvas? canvas, GameObject? templeteUI, PhotonPlayerParameter? param)
    {
        if (mOwnerIndexUI) return true;
        if (!canvas || !templeteUI || param is null) return false;
        mOwnerIndexUI = Objects.Copy(templeteUI!);
        DataSource.Bind(mOwnerIndexUI, param);
        // The mark is not a child of the figure, so a projector on the figure ties the two
        // together and is told to destroy the mark with itself.
        var projector = figure.GameObject.Add<UIProjector>();
        projector.UIObject = mOwnerIndexUI.Transform as RectTransform;
        projector.AutoDestroyUIObject = true;
        projector.LocalOffset = Vector3.UnitY;
        projector.SetCanvas(canvas!);
        return true;
    }

    public void ShowOwnerIndexUI(bool show) => GameUtility.SetGameObjectActive(mOwnerIndexUI, show);

    /// <summary>Marks the unit as aimed at by somebody who prepares a skill.</summary>
    public void EnableChargeTargetUnit(GameObject? eff, bool is_grn)
    {
        // Picks the field itself, not its value, so that the next line can fill it. Green and red
        // have a field each and can be shown together.
        ref var shown = ref is_grn ? ref mChargeGrnTargetUnitEffect : ref mChargeRedTargetUnitEffect;
        if (!shown && eff) shown = Objects.Copy(eff!, Transform);
    }

    public void DisableChargeTargetUnit()
    {
        GameUtility.EndEffect(ref mChargeGrnTargetUnitEffect);
        GameUtility.EndEffect(ref mChargeRedTargetUnitEffect);
    }

    /// <summary>The glow of those who strike together.</summary>
    public void SetRenkeiAura(GameObject? eff)
    {
        // The old aura goes first, so passing null just takes it away.
        GameUtility.EndEffect(ref mRenkeiAuraEffect);
        if (eff) mRenkeiAuraEffect = Objects.Copy(eff!, Transform);
    }

    /// <summary>Keeps an effect ready for when the unit draws life from others.</summary>
    public void SetDrainEffect(GameObject? eff)
    {
        if (!eff) return;
        mDrainEffect = Objects.Copy(eff!, Transform.Position, Transform.Rotation);
        // Hangs on the bone if the figure has one of that name, else on the figure itself.
        mDrainEffect.Transform.SetParent(GameUtility.findChildRecursively(Transform, "Bip001") ?? Transform);
        mDrainEffect.RequireComponent<OneShotParticle>();
        mDrainEffect.SetActive(false);
    }

    public void ShowDrainEffect()
    {
        if (!mDrainEffect) return;
        // Placed and turned while still hidden, so that it doesn't appear where it was last.
        MoveDrainEffect(figure.CenterPosition);
        mDrainEffect!.Transform.Rotation = Transform.Rotation;
        mDrainEffect.SetActive(true);
    }

    public void MoveDrainEffect(Vector3 to)
    {
        if (mDrainEffect) mDrainEffect!.Transform.Position = to;
    }
}
