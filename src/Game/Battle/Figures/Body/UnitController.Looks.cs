/*
 * Handles what a finished model holds and how it shows. mEquipments is in hand and mSubEquipments
 * waits, both indexed by EquipmentPlace; SetSubEquipment fills the waiting side and swaps, and
 * ResetSubEquipments destroys what is in hand and brings the usual things back. Visibility has two
 * independent switches, the layer and the active flag. LateUpdate moves face and glow on in each
 * frame.
 */
namespace VIDA;

// What may change about a model that stands there: what it holds, whether it shows, its colours and its face.
public partial class UnitController
{
    private readonly HeldThing[] mEquipments = [new(), new(), new()];
    private readonly HeldThing[] mSubEquipments = [new(), new(), new()];
    private bool mUseSubEquipment;
    private FaceAnimation? mFaceAnimation;
    private bool mPlayingFaceAnimation;

    /// <summary>A skill has put other things into the figure's hands.</summary>
    public bool UseSubEquipment => mUseSubEquipment;

    public bool IsVisible => GameObject.Layer != GameUtility.LayerHidden;

    public void SetVisible(bool visible)
    {
        GameUtility.SetLayer(this, visible ? GameUtility.LayerCH : GameUtility.LayerHidden, true);
        // The call above showed the whole figure, including the usual things that wait while a
        // skill's are in hand, so these are hidden again.
        if (visible && mUseSubEquipment) SetVisibleSubEquipments(false);
        OnVisibilityChange(visible);
    }

    public void SetVisibleEquipments(bool visible) => Show(mEquipments, visible);

    public void SetVisibleSubEquipments(bool visible) => Show(mSubEquipments, visible);

    /// <summary>
    /// Works on the active flag, whereas SetVisibleEquipments moves things between layers. A thing
    /// hidden by one is not brought back by the other.
    /// </summary>
    public void SetEquipmentsVisible(bool visible)
    {
        foreach (var thing in mEquipments) thing.SetActive(visible);
    }

    public void SetPrimaryEquipmentsVisible(bool visible) => mEquipments[0].SetActive(visible);
    public void SetSecondaryEquipmentsVisible(bool visible) => mEquipments[1].SetActive(visible);
    public void SetTertiaryEquipmentsVisible(bool visible) => mEquipments[2].SetActive(visible);

    /// <summary>Shows another thing at a place, counted from 1.</summary>
    public void SwitchEquipmentLists(EquipmentSet.EquipmentPlace place, int no) => mEquipments.ElementAtOrDefault((int)place)?.Switch(no);

    public void ResetEquipmentLists(EquipmentSet.EquipmentPlace place) => mEquipments.ElementAtOrDefault((int)place)?.Reset();

    /// <summary>Holds the things of a place at another bone, counted from 1.</summary>
    public void SwitchAttachmentLists(EquipmentSet.EquipmentPlace place, int no) => Hold(place, Rig?.OtherNodesOf(place).ElementAtOrDefault(no - 1));

    public void ResetAttachmentLists(EquipmentSet.EquipmentPlace place) => Hold(place, Rig?.NodeOf(place));

    public void SetAttachmentParent(GameObject? thing, Transform? bone)
    {
        if (!thing || !bone || Rig is not { } rig) return;
        GameUtility.Reparent(thing!.Transform, bone!);
        thing.Transform.LocalScale = new(rig.EquipmentScale);
    }

    /// <summary>Takes other things in hand; the usual ones wait until <see cref="ResetSubEquipments"/>.</summary>
    public void SetSubEquipment(EquipmentSet? primary, EquipmentSet? secondary, EquipmentSet? tertiary, bool hidden)
    {
        EquipmentSet?[] sets = [primary, secondary, tertiary];
        for (int i = 0; i < sets.Length; i++)
        {
            // A place without a set is skipped here but still swapped below, so its usual thing
            // waits like the others.
            if (!sets[i] || !mUnitObject || Rig is not { } rig) continue;
            var thing = mSubEquipments[i];
            thing.Attach(mUnitObject!, rig, sets[i], (EquipmentSet.EquipmentPlace)i, hidden ? GameUtility.LayerHidden : null);
            thing.Default = thing.Current;
            // Things from the change lists are registered too, so they already have the right tint
            // when a Switch shows them.
            foreach (var made in thing.ChangeLists.Append(thing.Current)) SetMaterialByGameObject(made);
        }
        mUseSubEquipment = true;
        // The swap hides nothing; that is up to SetVisibleSubEquipments.
        SwitchEquipments();
    }

    /// <summary>Changes what is in hand with what waits.</summary>
    public void SwitchEquipments()
    {
        for (int i = 0; i < mEquipments.Length; i++)
        {
            (mEquipments[i], mSubEquipments[i]) = (mSubEquipments[i], mEquipments[i]);
            // Searches by name find what is in hand first.
            if (mEquipments[i].Current.OrNull() is { } now) now.Transform.SiblingIndex = 0;
            if (mSubEquipments[i].Current.OrNull() is { } waiting) waiting.Transform.SiblingIndex = int.MaxValue;
        }
    }

    /// <summary>
    /// Call this only while the skill's things are in hand, because it destroys whatever
    /// mEquipments holds.
    /// </summary>
    public void ResetSubEquipments()
    {
        for (int i = 0; i < mEquipments.Length; i++)
        {
            var ended = mEquipments[i];
            // Takes Default, not Current: after a Switch, Current is one of the change list, so it
            // would be named twice and the first thing left over.
            foreach (var thing in ended.ChangeLists.Append(ended.Default))
            {
                // Must come before Destroy, as the materials are found through the thing's
                // renderers.
                RemoveMaterialByGameObject(thing);
                Objects.Destroy(thing);
            }
            mEquipments[i] = mSubEquipments[i];
            mSubEquipments[i] = new();
            GameUtility.SetLayer(mEquipments[i].Current, GameUtility.LayerCH, true);
        }
        mUseSubEquipment = false;
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        UpdateFaceAnimation();
        if (mVesselAnimTime < mVesselAnimDuration) AdvanceVessel();
    }

    private static void Show(HeldThing[] things, bool visible)
    {
        foreach (var thing in things) GameUtility.SetLayer(thing.Current, visible ? GameUtility.LayerCH : GameUtility.LayerHidden, true);
    }

    private void Hold(EquipmentSet.EquipmentPlace place, string? node)
    {
        if (string.IsNullOrEmpty(node) || !mUnitObject || mEquipments.ElementAtOrDefault((int)place) is not { } thing) return;
        if (GameUtility.findChildRecursively(mUnitObject!.Transform, node) is not { } bone) return;
        // Moves the first thing and its alternatives together, so a later Switch stays at the same
        // bone.
        SetAttachmentParent(thing.Default, bone);
        foreach (var other in thing.ChangeLists) SetAttachmentParent(other, bone);
    }

    // Clips may choose the face; otherwise it lives by itself.
    private void UpdateFaceAnimation()
    {
        if (!mFaceAnimation.Exists()) return;
        // Hands the face back before asking the clip again. If the clip still has faces, Follow
        // turns the face's own animation off in the same frame; if not, the face is already on its
        // own.
        if (mPlayingFaceAnimation) mFaceAnimation.GoOnAlone();
        mPlayingFaceAnimation = GetActiveAnimation(out float time) is { } clip && mFaceAnimation.Follow(clip, time);
    }
}
