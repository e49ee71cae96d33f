namespace Engine;

/// <summary>What the engine itself does in a frame, at each place before anybody else.</summary>
internal static class EngineSteps
{
    public static void Join()
    {
        GameLoop.On(Phase.Input, DeviceInput.Read);
        GameLoop.On(Phase.Animate, Animator.StepAll);
        GameLoop.On(Phase.Animate, Passages.Step);
        GameLoop.On(Phase.Layout, UiLayout.UpdateAll);
    }

    /// <summary>Forgets everything that belongs to objects, for the next test.</summary>
    public static void Forget()
    {
        EventSystem.Forget();
        DeviceInput.Forget();
        Animator.ForgetAll();
        Passages.Forget();
        UiLayout.Forget();
    }
}
