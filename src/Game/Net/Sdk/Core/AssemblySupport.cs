/*
 * Wraps reflection so that callers can create objects and call members knowing only a type or a
 * name. The lookups return null for a missing type or member instead of throwing, and a hit is
 * wrapped in the nested MethodInfo, which keeps the type beside the member and invokes it.
 */
using System.Reflection;

namespace Vrn.Core;

/// <summary>Makes and calls what is known by type or name only.</summary>
public static class AssemblySupport
{
    private static readonly Assembly Own = typeof(AssemblySupport).Assembly;

    /// <summary>A type of the game, else of the engine.</summary>
    public static Type? GetType(string typeName) => Own.GetType(typeName) ?? typeof(Engine.EngineObject).Assembly.GetType(typeName);

    public static T CreateInstance<T>(params object?[] arguments) => CreateInstance<T>(typeof(T), arguments);
    /// <summary>
    /// An unknown name gives default, but a constructor that doesn't fit or fails still throws. A
    /// leading string argument selects this overload and is read as the type's name.
    /// </summary>
    public static T? CreateInstance<T>(string typeName, params object?[] arguments) => GetType(typeName) is { } type ? CreateInstance<T>(type, arguments) : default;
    public static T CreateInstance<T>(Type type, params object?[] arguments) => (T)Activator.CreateInstance(type, arguments)!;

    /// <summary>
    /// Finds public constructors only. A null type passes through both conditional steps and ends
    /// as null in Create.
    /// </summary>
    public static MethodInfo? GetConstructor(Type? type, params Type[] parameters) => MethodInfo.Create(type, type?.GetConstructor(parameters));
    public static MethodInfo? GetConstructor(string typeName, params Type[] parameters) => GetConstructor(GetType(typeName), parameters);
    public static MethodInfo? GetMethod(Type? type, string method, params Type[] parameters) => MethodInfo.Create(type, type?.GetMethod(method, parameters));
    public static MethodInfo? GetMethod(string typeName, string method, params Type[] parameters) => GetMethod(GetType(typeName), method, parameters);

    /// <summary>A method or constructor that was found.</summary>
    public sealed class MethodInfo
    {
        private readonly MethodBase methodInfo;

        private MethodInfo(Type type, MethodBase methodInfo) => (Type, this.methodInfo) = (type, methodInfo);

        public Type Type { get; }

        public static MethodInfo? Create(Type? type, MethodBase? method) => type is null || method is null ? null : new MethodInfo(type, method);

        /// <summary>
        /// A null result can be cast only if R can hold null, so a method without a result belongs
        /// in CallVoidMethod.
        /// </summary>
        public R? CallMethod<R>(object target, params object?[] arguments) => (R?)methodInfo.Invoke(target, arguments);
        public R? CallStaticMethod<R>(params object?[] arguments) => (R?)methodInfo.Invoke(null, arguments);
        public void CallVoidMethod(object target, params object?[] arguments) => methodInfo.Invoke(target, arguments);
        public void CallStaticVoidMethod(params object?[] arguments) => methodInfo.Invoke(null, arguments);
        /// <summary>
        /// Works only on a result of GetConstructor; the cast throws for an ordinary method.
        /// </summary>
        public R CreateInstance<R>(params object?[] arguments) => (R)((ConstructorInfo)methodInfo).Invoke(arguments);
    }
}
