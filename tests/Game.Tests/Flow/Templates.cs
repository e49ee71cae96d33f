/*
 * Make switches Application.IsPlaying off around a build, while Below hangs a new object under a
 * parent inside a build or in a running test.
 */
namespace VIDA.Tests;

/// <summary>Builds objects as the content tool does: in no scene, with no hook running.</summary>
public static class Templates
{
    public static GameObject Make(string name, Action<GameObject>? build = null, params Type[] components)
    {
        Application.IsPlaying = false;
        try
        {
            var made = new GameObject(name, components);
            build?.Invoke(made);
            return made;
        }
        finally
        {
            // Set to true, not to its former value, so a Make must not be called inside another's
            // build.
            Application.IsPlaying = true;
        }
    }

    public static GameObject Below(this GameObject parent, string name, params Type[] components)
    {
        var made = new GameObject(name, components);
        made.Transform.SetParent(parent.Transform, false);
        return made;
    }
}
