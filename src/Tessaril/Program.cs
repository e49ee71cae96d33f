using Engine.Window;

using var window = new GameWindow("Tessaril", Viewport.Width, Viewport.Height);
if (args is ["show", _, var file])
{
    window.Drawn += () => GameWindow.SavePicture(file);
    window.Frame(1 / 30.0);
    return;
}
window.Run();
