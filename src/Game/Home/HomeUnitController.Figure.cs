using System.Collections;

namespace VIDA;

/// <summary>A figure for a home scene that has no light of its own. The room is not shown before the figure stands.</summary>
public partial class HomeUnitController : UnitController
{
    private const string ID_IDLE = "idle", ID_ACTION = "action";

    public Color DirectLitColor = Color.White;
    public Color IndirectLitColor = Color.Clear;

    private bool holdsRoom;

    protected override void Start()
    {
        CriticalSection.Enter(CriticalSections.SceneChange);
        holdsRoom = LoadEquipments = true;
        base.Start();
    }

    protected override void PostSetup()
    {
        base.PostSetup();
        LoadUnitAnimationAsync(ID_IDLE, "unit_info_idle0", true, false);
        LoadUnitAnimationAsync(ID_ACTION, "unit_info_act0", true, false);
        StartTask(Appear());
    }

    protected override void OnDestroy()
    {
        ReleaseRoom();
        base.OnDestroy();
    }

    private IEnumerator Appear()
    {
        while (IsLoading) yield return null;
        foreach (var material in CharacterMaterials)
        {
            material.SetColor("_directLitColor", DirectLitColor);
            material.SetColor("_indirectLitColor", IndirectLitColor);
        }
        PlayAnimation(ID_IDLE, true);
        GameUtility.SetLayer(this, GameUtility.LayerCH, true);
        yield return null;
        ReleaseRoom();
    }

    private void ReleaseRoom()
    {
        if (holdsRoom) CriticalSection.Leave(CriticalSections.SceneChange);
        holdsRoom = false;
    }
}
