using Content.Kit;

namespace Content.Home;

internal static class Options
{
    [Tree("UI/Options")]
    internal static GameObject Screen()
    {
        var window = Ui.Window("Options", WindowSize.Medium).Plays(Motions.Dialog());
        var options = window.GameObject.Add<ConfigWindow>();
        Ui.Header(window, "Options", exit: "Closed");
        options.MusicVolume = Volume("Music");
        options.SoundVolume = Volume("Sounds");
        options.VoiceVolume = Volume("Voices");
        var battles = Ui.Panel(window, Plate.Inset, 16).Named("Battles");
        Ui.Text(battles, "Battles", TextLook.Heading);
        options.UseBattleSpeed = Ui.Toggle(battles, "Fight at double speed");
        options.UseAutoPlay = Ui.Toggle(battles, "Let the crew fight by themselves");
        var code = Ui.Line(window);
        Ui.Text(code, "Your friend code", TextLook.Secondary).Grow();
        Ui.Text(code, "", TextLook.Number, Align.MiddleRight).Grow().Shows(ParameterTypes.GLOBAL_PLAYER_FRIENDCODE);
        Ui.Space(window);
        var leaving = window.GameObject.Add<ApplicationEventHandler>();
        Ui.Button(Ui.Footer(window), "Leave the game").Click(leaving.OpenQuitWindow);
        return window.GameObject;

        Slider Volume(string name)
        {
            var line = Ui.Line(window, 20).Named(name);
            Ui.Text(line, name, TextLook.Heading).Size(width: 110);
            return Ui.Slider(line).Grow();
        }
    }
}
