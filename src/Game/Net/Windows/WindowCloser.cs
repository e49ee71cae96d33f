using System.Collections;

namespace VIDA;

/// <summary>Lets the buttons of a window close it, whatever else they do.</summary>
public sealed class WindowCloser : Component
{
    private const string Flag = "close";
    private const float FadeSeconds = 0.15f;

    public void Close()
    {
        if (GameObject.Get<Animator>() is { } animator) animator.SetBool(Flag, true);
        StartTask(Leave());
    }

    /// <summary>For errors that leave no way on.</summary>
    public void CloseAndRestart()
    {
        Close();
        FlowNode_LoadScene.LoadBootScene();
    }

    private IEnumerator Leave()
    {
        yield return WaitFor.RealSeconds(FadeSeconds);
        Objects.Destroy(GameObject);
    }
}
