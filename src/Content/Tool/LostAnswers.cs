using System.Runtime.CompilerServices;

namespace Content.Tool;

/// <summary>Finds requests that can end in several ways, one of which the player would never hear of: not enough gold, say.</summary>
internal static class LostAnswers
{
    // From here on lie the failures that all requests treat alike.
    private const int CommonPins = 10000;

    private static readonly ConditionalWeakTable<FlowNode_Network, List<int>> Allowed = [];

    public static void Allow(FlowNode_Network request, int[] outputs) => Allowed.GetOrCreateValue(request).AddRange(outputs);

    public static void Find(FlowNode_Network request, Action<string> report)
    {
        var answers = AnswersOf(request);
        if (answers.Count < 2) return;
        answers.RemoveAll(pin => request.OutputLinks.Any(link => link.SrcPinID == pin.PinID) || Allowed.GetOrCreateValue(request).Contains(pin.PinID));
        if (answers.Count == 0) return;
        string lost = string.Join(", ", answers.Select(static pin => $"{pin.PinID} ({pin.Name})"));
        report($"{request} leads nowhere from {lost}. Link what can happen here, to a Message perhaps, and name the rest in .Ignores(…).");
    }

    private static List<Pin> AnswersOf(FlowNode_Network request) =>
        [.. request.Pins.Where(static pin => pin.PinType == PinTypes.Output && pin.PinID < CommonPins)];
}
