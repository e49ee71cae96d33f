/*
 * Holds the settings of the SDK in two stages. A Builder collects the name, the observers and
 * either an address to ask or ready environments; SDK.Initialize reads it, picks one environment
 * and stores the result as a Configuration, which a later reset uses again.
 */
using Vrn.Device;
using Vrn.Network;

namespace Vrn;

/// <summary>The chosen server environment and what belongs to the program.</summary>
public struct Configuration
{
    public string AppName;
    public string? EnvName;
    public IEnvironment? Env;
    public IAccountManager? accountManager;
    public IWebQueueObserver? webQueueObserver;

    /// <summary>
    /// Env holds the struct boxed, so this returns a copy, and changes to it don't reach the
    /// configuration. Without an environment the result is default; a T other than the stored type
    /// throws.
    /// </summary>
    public readonly T GetEnv<T>() where T : struct, IEnvironment => Env is null ? default : (T)Env;

    /// <summary>Addresses of one server environment.</summary>
    public interface IEnvironment
    {
        string? ServerUrl { get; }
        string? CorebeaconUrl { get; }
        string? LogCollectionUrl { get; }
        string? LogCollectionActionLogUrl { get; }
        string? LogCollectionCorebeaconLogUrl { get; }
        string? ClientErrorApi { get; }
        string? AuthApiPrefix { get; }
        string? PurchaseApiPrefix { get; }
        string? BundlePurchaseApiPrefix { get; }
        /// <summary>
        /// Changes the struct itself, so call it on a variable or a ref, as a copy would lose the
        /// value.
        /// </summary>
        void SetValue(string? key, string value);
    }

    public interface IBuilder
    {
        string? name { get; }
        IAccountManager? accountManager { get; }
        IWebQueueObserver? webQueueObserver { get; }
    }

    /// <summary>Gathers what one initialisation needs.</summary>
    public sealed class Builder<TEnv> : IBuilder where TEnv : struct, IEnvironment
    {
        /// <summary>
        /// Null means that no server is asked. The initialiser overwrites it when an answer names
        /// another server.
        /// </summary>
        public string? envUrl;

        /// <summary>By name, in the order in which they were added.</summary>
        public OrderedDictionary<string, TEnv>? envCollection;

        public string? name { get; private set; }
        public string? version { get; private set; }
        public IAccountManager? accountManager { get; private set; }
        public IWebQueueObserver? webQueueObserver { get; private set; }

        public Builder<TEnv> SetApplicationName(string value) => With(() => name = value);
        public Builder<TEnv> SetApplicationVersion(string value) => With(() => version = value);
        public Builder<TEnv> SetEnvironment(string url) => With(() => envUrl = url);
        /// <summary>
        /// The collection is created on first use; adding the same label twice throws.
        /// </summary>
        public Builder<TEnv> AddEnvironment(string label, TEnv env) => With(() => (envCollection ??= []).Add(label, env));
        public Builder<TEnv> SetWebQueueObserver(IWebQueueObserver observer) => With(() => webQueueObserver = observer);
        public Builder<TEnv> SetAccountManager(IAccountManager manager) => With(() => accountManager = manager);

        private Builder<TEnv> With(Action set)
        {
            set();
            return this;
        }
    }
}
