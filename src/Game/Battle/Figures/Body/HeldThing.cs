namespace VIDA;

/// <summary>What a figure holds at one place: the thing that shows, the one that it returns to, and others to take instead.</summary>
internal sealed class HeldThing
{
    public GameObject? Current;
    public GameObject? Default;
    public List<GameObject?> ChangeLists = [];

    /// <summary>Hangs what a set has for a place under the bone that holds it.</summary>
    public void Attach(GameObject model, RigSetup rig, EquipmentSet? set, EquipmentSet.EquipmentPlace place, int? layer)
    {
        ChangeLists = [];
        if (set.OrNull()?.Of(place) is not { } share || rig.NodeOf(place) is not { Length: > 0 } node) return;
        var bone = GameUtility.findChildRecursively(model.Transform, node);
        if (bone is null)
        {
            if (share.Thing) DebugUtility.LogError($"Rig {NameOf(place)} Setting Error! Node {node} not found.");
            return;
        }
        if (share.Thing.Exists()) Current = Make(share.Thing);
        foreach (var template in share.Others)
        {
            var other = template ? Make(template!) : null;
            other?.SetActive(false);
            ChangeLists.Add(other);
        }

        GameObject Make(GameObject template)
        {
            var thing = Objects.Copy(template, bone);
            thing.Transform.LocalScale = new(rig.EquipmentScale);
            if (!string.IsNullOrEmpty(share.Rename)) thing.Name = share.Rename;
            if (layer is { } on) GameUtility.SetLayer(thing, on, true);
            return thing;
        }
    }

    /// <summary>Shows another thing, counted from 1.</summary>
    public void Switch(int no)
    {
        if (no >= 1 && no <= ChangeLists.Count) Show(ChangeLists[no - 1]);
    }

    public void Reset()
    {
        if (Current != Default) Show(Default);
    }

    public void SetActive(bool visible) => GameUtility.SetGameObjectActive(Current, visible);

    public void DestroyChangeLists()
    {
        foreach (var other in ChangeLists) Objects.Destroy(other);
        ChangeLists = [];
    }

    // The new thing is as visible as the old one was.
    private void Show(GameObject? next)
    {
        bool active = Current.OrNull()?.Active ?? true;
        GameUtility.SetGameObjectActive(Current, false);
        Current = next;
        GameUtility.SetGameObjectActive(Current, active);
    }

    private static string NameOf(EquipmentSet.EquipmentPlace place) => place switch
    {
        EquipmentSet.EquipmentPlace.PRIMARY => "RightHand",
        EquipmentSet.EquipmentPlace.SECONDARY => "LeftHand",
        _ => "TertiaryPlace",
    };
}
