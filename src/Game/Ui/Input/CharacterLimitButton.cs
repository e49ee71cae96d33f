namespace VIDA;

/// <summary>A button that can be pressed only while all fields hold texts of the right length.</summary>
public class CharacterLimitButton : Component
{
    public InputfieldSet[] target_list = [];
    public Button? target_button;

    [Serializable]
    public sealed class InputfieldSet
    {
        public InputField? input;
        public int min_length;
        public int max_length;
    }

    public void OnInputFieldChange(string text)
    {
        if (!target_button) return;
        target_button!.Interactable = Array.TrueForAll(target_list,
            set => !set.input || set.input!.Text.Length >= set.min_length && set.input.Text.Length <= set.max_length);
    }

    protected override void Start()
    {
        if (!target_button) return;
        foreach (var set in target_list)
            if (set.input) set.input!.Changed.Add(OnInputFieldChange);
        OnInputFieldChange("");
    }
}
