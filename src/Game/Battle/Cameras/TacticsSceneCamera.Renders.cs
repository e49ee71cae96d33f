namespace VIDA;

// What of the map is shown or left out while the camera goes around it.
public partial class TacticsSceneCamera
{
    public class AllRangeObj
    {
        public AllRange? data;
        public GroupObj[] groups = [];

        public class GroupObj
        {
            public AllRange.Group data = new();

            /// <summary>1 once the camera is well inside the angles, until it has left them.</summary>
            public int state;

            /// <summary>1 shown, 0 left out.</summary>
            public float alpha = 1;
            public List<RenderSet> renders = [];

            internal void Look(float angle)
            {
                float band = data.prange == 0 ? 1 : data.prange;
                var (min, max) = (data.min, data.max);
                bool inBand = angle > min && angle < min + band || angle > max - band && angle < max;
                bool hidden = state == 1 ? angle >= min + band && angle <= max - band : angle > min && angle < max;
                alpha = hidden ? 0 : 1;
                if (!inBand) state = hidden ? 1 : 0;
            }
        }
    }

    public class RenderSet
    {
        public List<MeshRenderer> meshRenderers = [];
        public List<SkinnedMeshRenderer> skinRenderers = [];
        public List<Material> materials = [];
    }

    public static List<RenderSet> GetRenderSets(GameObject[] objects, string[]? shaderNames = null) =>
        [.. objects.Select(o => GetRenderSet(o, shaderNames)).OfType<RenderSet>()];

    /// <summary>All that draws an object with one of the shaders; none if nothing does.</summary>
    public static RenderSet? GetRenderSet(GameObject o, string[]? shaderNames = null)
    {
        var set = new RenderSet();
        Collect(o.AllInChildren<MeshRenderer>(), set.meshRenderers);
        Collect(o.AllInChildren<SkinnedMeshRenderer>(), set.skinRenderers);
        return set.materials.Count > 0 ? set : null;

        void Collect<T>(T[] found, List<T> renderers) where T : Renderer
        {
            foreach (var renderer in found)
            {
                foreach (var material in renderer.Materials)
                {
                    if (material is null || !CheckMaterialShader(material, shaderNames)) continue;
                    renderers.Add(renderer);
                    set.materials.Add(material);
                }
            }
        }
    }

    public static bool CheckMaterialShader(Material material, string[]? shaderNames) =>
        shaderNames is null || shaderNames.Contains(material.Shader.Name);
}
