/*
 * Passes messages on to EngineLog only in a debug build, but checks assertions in every build: a
 * failed one throws, so the code after Assert can rely on its condition.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>Routine logs, silent in a release build, and assertions, which guard every build.</summary>
public static class DebugUtility
{
    public static void Log(string? msg)
    {
        if (Application.IsDebugBuild) EngineLog.Info(msg ?? "");
    }

    public static void LogWarning(string? msg)
    {
        if (Application.IsDebugBuild) EngineLog.Warning("[Warning]" + msg);
    }

    public static void LogError(string? msg)
    {
        if (Application.IsDebugBuild) EngineLog.Error("[Error]" + msg);
    }

    public static void LogException(Exception e)
    {
        if (Application.IsDebugBuild) EngineLog.Exception(e);
    }

    /// <summary>
    /// The attribute tells the compiler that cond holds afterwards, so a null check in it counts
    /// for the lines that follow.
    /// </summary>
    public static void Assert([DoesNotReturnIf(false)] bool cond, string? msg)
    {
        if (!cond) Assert(msg);
    }

    /// <summary>The message is put together only when it is needed.</summary>
    public static void Assert([DoesNotReturnIf(false)] bool cond, [InterpolatedStringHandlerArgument(nameof(cond))] ref AssertMessage msg)
    {
        // The handler is given cond before the message's parts are formatted, so it can skip that
        // work.
        if (!cond) Assert(msg.ToString());
    }

    [DoesNotReturn]
    public static void Assert(string? msg) => throw new Exception("[Assertion Failed] " + msg);

    public static void Verify(object? target, Type t)
    {
    }
}
