using System.Collections;
using System.Diagnostics.CodeAnalysis;
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// Asks the server for one thing. A node says what to ask, how to take the answer and what each refusal means; being busy, being offline, packing,
/// trying again and telling the player are dealt with here. However it goes, the request ends, and the node leaves by one output.
/// </summary>
/// <typeparam name="TAnswer">Body of the answer; <see cref="object"/> for one that brings nothing.</typeparam>
public abstract class RequestNode<TAnswer> : FlowNode_Network where TAnswer : class, new()
{
    protected static GameManager Hub => GameManager.Instance;
    protected static PlayerData Player => Hub.Player;
    protected static MasterParam Master => Hub.MasterParam;
    protected static bool IsOffline => Mode == EConnectMode.Offline;

    /// <summary>Where the node goes on after the answer. Whoever takes that may choose another output.</summary>
    protected int Outcome { get; set; }

    /// <summary>What is left to take of a long answer, in steps. The node goes on when they are done, some frames later.</summary>
    protected IEnumerator? Rest { get; set; }

    /// <summary>The input that asks, and the output for an answer.</summary>
    protected virtual (int Input, int Output) Way => (0, 1);

    /// <summary>Does nothing while an answer is awaited.</summary>
    public override void OnActivate(int pinID)
    {
        if (pinID == Way.Input) Send(Ask, Way.Output);
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            if (this) On(ErrCode)();
            else Forget();
            return;
        }
        Rest = null;
        try
        {
            Read(www);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            if (!this) Forget(); // the screen has gone meanwhile, and nobody waits
            else if (e is MissingBodyException) OnEmpty();
            else OnBroken();
            return;
        }
        if (GameLoop.IsLate || Rest is not null) TakeInParts(NextFrame(Rest), End);
        else
        {
            RemoveAPI();
            if (this) Done(Outcome);
        }
    }

    /// <summary>The request; null if there is nothing to ask for. A node with several inputs may hand what each asks to <see cref="Send"/> instead.</summary>
    protected virtual WebAPI? Ask() => null;

    /// <summary>Takes the answer over. An exception counts as a failure.</summary>
    protected virtual void Take(TAnswer body) => Answer.Merge(body);

    /// <summary>For answers whose form depends on what was asked.</summary>
    protected virtual void Read(WWWResult www) => Take(NeedsBody ? Body<TAnswer>(www) : ReadBody<TAnswer>(www) ?? new());

    /// <summary>Whether an answer without a body is a failure.</summary>
    protected virtual bool NeedsBody => typeof(TAnswer) != typeof(object);

    /// <summary>What to do about an answer that lacks its body.</summary>
    protected virtual void OnEmpty() => OnRetry();

    /// <summary>What to do when taking the answer over went wrong. The player's record may be half changed by then, so the game starts over.</summary>
    protected virtual void OnBroken() => OnFailed();

    /// <summary>
    /// What to do about a refusal: <see cref="FlowNode_Network.Refuse"/>, <see cref="FlowNode_Network.OnFailed"/>, <see cref="Leave"/>,
    /// <see cref="Tell(int)"/>, or <see cref="FlowNode_Network.OnBack"/> where the screen has words of its own.
    /// </summary>
    protected virtual Action On(EErrCode code) => Refuse;

    /// <summary>Goes on after an answer was taken.</summary>
    protected virtual void Done(int pin) => Finish(pin);

    /// <summary>For nodes with several inputs. Without a server the node just goes on.</summary>
    protected void Send(Func<WebAPI?> ask, int pin)
    {
        if (Enabled) return;
        if (IsOffline) Done(pin);
        else if (ask() is { } request)
        {
            (Enabled, Outcome) = (true, pin);
            request.callback ??= ResponseCallback;
            ExecRequest(request);
        }
    }

    // What follows often opens a screen, which is a frame's work of its own.
    private static IEnumerator NextFrame(IEnumerator? rest)
    {
        yield return null;
        while (rest?.MoveNext() == true) yield return null;
    }

    private void End(bool isSound) => OrFail(() =>
    {
        if (isSound) Done(Outcome);
        else OnBroken();
    });

    /// <summary>Leaves without asking.</summary>
    protected WebAPI? Skip(int pin)
    {
        Finish(pin);
        return null;
    }

    /// <summary>For readers that say whether an answer was sound.</summary>
    protected static void Require([DoesNotReturnIf(false)] bool isSound, string why = "The answer is not sound.")
    {
        if (!isSound) throw new InvalidDataException(why);
    }

    /// <summary>Goes back once something was said or done.</summary>
    protected Action Back(Action first) => () =>
    {
        first();
        OnBack();
    };

    /// <summary>Leaves by an output without a word.</summary>
    protected Action Leave(int pin) => () =>
    {
        Forget();
        Finish(pin);
    };
}
