/*
 * Writes one material, which uses the BG/Grid shader, under the name GridMaterial.material.
 */
using Engine;

namespace Art.Maps;

/// <summary>The colored cells of ranges.</summary>
internal static class RangeMarks
{
    [Makes("BG")]
    public static void Make(Output to) => to.Write("GridMaterial.material", MaterialFile.Write(new Material(Shader.Find("BG/Grid")!)));
}
