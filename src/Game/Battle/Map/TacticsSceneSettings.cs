/*
 * Keeps the battle maps' scene roots in a static list, in the order in which they awoke, and lays
 * coloured grids over the cells of a map. GenerateGridMeshAsync has to run to its end before the
 * first layer is made, because FindGridLayer hands mGridMesh to a layer only on making it. The
 * ShowGridLayer overloads find or make a layer by its number and pass it to Show; hidden layers
 * stay in mGridLayers to be used again.
 */
using System.Collections;

namespace VIDA;

/// <summary>The top of a battle map's scene. It owns the colours that the battle lays over the cells.</summary>
public partial class TacticsSceneSettings : SceneRoot
{
    private const float LayerStep = 0.01f; // higher layers lie over lower ones

    /// <summary>The next map to wake sleeps until somebody activates it.</summary>
    public static bool AutoDeactivateScene;

    private static readonly List<TacticsSceneSettings> mScenes = [];

    public bool OverrideCameraSettings;
    public float CameraYawMin = 45;
    public float CameraYawMax = 135;
    public Texture? ScreenFilter;
    public Texture? BackgroundImage;

    private readonly List<GridLayer> mGridLayers = new(6);
    private Mesh? mGridMesh;

    public static TacticsSceneSettings[] Scenes => [.. mScenes];
    public static int SceneCount => mScenes.Count;
    public static TacticsSceneSettings? LastScene => mScenes.LastOrDefault();
    public static TacticsSceneSettings? Instance => mScenes.FirstOrDefault();

    /// <summary>
    /// The list isn't touched here: the scene takes itself off it in OnDestroy.
    /// </summary>
    public static void PopFirstScene()
    {
        if (mScenes.Count > 0) Objects.DestroyNow(mScenes[0].GameObject);
    }

    public static void SetScenesActive(bool active)
    {
        // Scenes is a copy, so a scene that joins or leaves the list during the loop can't break
        // it.
        foreach (var scene in Scenes) scene.GameObject.SetActive(active);
    }

    /// <summary>Finds what lies under the cells of the map; a task.</summary>
    public IEnumerator GenerateGridMeshAsync(int x, int y)
    {
        var generator = new GridMeshGenerator();
        Matrix4x4.Invert(Transform.ToWorldMatrix, out var toMap);
        foreach (var filter in this.AllInChildren<MeshFilter>(inactive: true))
        {
            if (!filter.GameObject.Active || filter.GameObject.Layer != GameUtility.LayerBG || filter.Mesh.OrNull() is not { } mesh) continue;
            var scale = filter.Transform.WorldScale;
            // An odd number of negative axes mirrors the mesh, which the last argument reports: a
            // scale of (-1, 1, 1) gives true, (-1, 1, -1) gives false.
            yield return generator.AddMeshAsync(mesh, filter.Transform.ToWorldMatrix * toMap, new(0, 0, x, y), scale.X * scale.Y * scale.Z < 0);
        }
        // Set only once all meshes are in; a layer made earlier keeps what it was given.
        mGridMesh = generator.CreateMesh();
    }

    /// <summary>
    /// Null comes back only if the layer is missing and autoCreate is false, which is why the
    /// callers that create may use "!".
    /// </summary>
    public GridLayer? FindGridLayer(int layerID, bool autoCreate, string? mat_path = null)
    {
        if (mGridLayers.FindLast(layer => layer.LayerID == layerID) is { } found) return found;
        if (!autoCreate) return null;
        var made = new GameObject("Grid", typeof(MeshFilter), typeof(MeshRenderer)).Add<GridLayer>();
        made.Transform.SetParent(Transform, keepWorld: false);
        made.Get<MeshFilter>()!.Mesh = mGridMesh;
        made.LayerID = layerID;
        made.GameObject.SetActive(false);
        // Layer 3 is lifted by 0.03.
        made.Transform.Position += Vector3.UnitY * (layerID * LayerStep);
        made.ChangeMaterial(mat_path);
        mGridLayers.Add(made);
        return made;
    }

    public void HideGridLayer(int layerID) => FindGridLayer(layerID, autoCreate: false)?.Hide();

    public void HideGridLayers()
    {
        for (int i = mGridLayers.Count - 1; i >= 0; i--) mGridLayers[i].Hide();
    }

    public void ShowGridLayer(int layerID, GridMap<Color32> grid, bool mask) => Show(FindGridLayer(layerID, autoCreate: true)!, grid, mask);

    public void ShowGridLayer(int layerID, GridMap<bool>? grid, Color32 color, bool mask)
    {
        // Without a grid the layer stays as it is; it is neither cleared nor hidden.
        if (grid is null) return;
        var colors = new GridMap<Color32>(grid.w, grid.h);
        for (int i = 0; i < grid.data.Length; i++)
            if (grid.data[i]) colors.data[i] = color;
        ShowGridLayer(layerID, colors, mask);
    }

    /// <summary>The material counts only for a layer that shows for the first time.</summary>
    public void ShowGridLayer(int layerID, GridMap<Color32> grid, string mat_path) =>
        Show(FindGridLayer(layerID, autoCreate: true, mat_path)!, grid, mask: true);

    protected override void Awake()
    {
        base.Awake();
        // Joins the list before it may be put to sleep, so a sleeping scene still counts and
        // LastScene can find it.
        mScenes.Add(this);
        if (AutoDeactivateScene)
        {
            AutoDeactivateScene = false;
            GameObject.SetActive(false);
        }
        TacticsSceneCamera.ClearInstance();
    }

    protected override void OnDestroy()
    {
        // The layers share this one mesh, which belongs to the scene and goes with it.
        Objects.DestroyNow(mGridMesh);
        mGridMesh = null;
        mScenes.Remove(this);
    }

    private static void Show(GridLayer layer, GridMap<Color32> grid, bool mask)
    {
        layer.UpdateGrid(grid);
        layer.SetMask(mask);
        layer.Show();
    }
}
