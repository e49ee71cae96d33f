using VIDA;

namespace Tessaril;

// The windows that all screens share, opened over the title.
internal sealed partial class Tour
{
    /// <summary>A question takes no answer while the game is busy; afterwards the mouse answers it, and so does Escape.</summary>
    private void Questions()
    {
        Ask();
        CriticalSection.Enter(CriticalSections.Default);
        visitor.Tap("Stay");
        visitor.Back();
        Stop("question-busy");
        if (!IsAsking()) throw new TimeoutException("The question took an answer while the game was busy.");
        CriticalSection.Leave(CriticalSections.Default);
        visitor.Tap("Stay");
        visitor.Until("The mouse answers", static () => !IsAsking());

        Ask();
        visitor.Back();
        visitor.Until("Escape answers", static () => !IsAsking());

        void Ask()
        {
            visitor.Back();
            visitor.Until("The title asks", IsAsking);
            visitor.Rest(20);
        }

        static bool IsAsking() => Objects.First<Win_Btn_YN_Title_Flx>().Exists();
    }

    private void Windows()
    {
        bool read = false;
        UIUtility.SystemMessage("Belgard", "Noon has rung four times today. The bell regrets nothing.", _ => read = true);
        Stop("message");
        visitor.Tap("OK");
        visitor.Until("The message goes", () => read && !Visitor.Sees("Belgard"));

        NavigationWindow.Show(Resources.Load<NavigationWindow>("UI/TutNav"), "A hint points at what to press next.", NavigationWindow.Alignment.Top);
        visitor.Until("The hint shows", static () => Visitor.Sees("A hint"));
        FadeController.Instance.FadeTo(Color.Black with { A = 0.5f }, 0.3f, 0);
        Stop("hint-faded");
        NavigationWindow.DiscardCurrent();
        GameUtility.FadeIn(0.3f);
        visitor.Until("Hint and fade go", static () => !GameUtility.IsScreenFading && !Visitor.Sees("A hint"));

        foreach (string pilot in (string[])["Window", "Picker"])
        {
            var sheet = UIUtility.PushCanvas();
            Objects.Copy(Resources.Load<GameObject>("Gallery/" + pilot)!, sheet.Transform);
            Stop("pilot-" + pilot.ToLowerInvariant());
            UIUtility.PopCanvas();
        }
    }
}
