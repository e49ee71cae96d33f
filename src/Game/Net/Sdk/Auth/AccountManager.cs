/*
 * Stores a secret key and a device id behind one interface, in two ways: in the device's key store
 * under a name, or in the game's hub, which ignores the name. Both classes cache the pair in
 * fields. The getters go through Load, which reads the store only while both fields are null, and
 * Reset empties them so that the next getter reads again.
 */
using VIDA;

namespace Vrn.Device
{
    /// <summary>Keeps the identity that the account service gave this installation, by environment.</summary>
    public interface IAccountManager
    {
        string? GetSecretKey(string name);
        string? GetDeviceId(string name);
        void SetKeyPair(string name, string secretKey, string deviceId);
        void SetDeviceId(string name, string deviceId);
        void Remove(string name);

        /// <summary>Forgets what was read, not what is stored.</summary>
        void Reset();
    }

    /// <summary>Keeps the identity in the device's key store.</summary>
    public sealed class AccountManager : IAccountManager
    {
        /// <summary>
        /// One pair, kept without the name it was read under, so Reset comes before asking for
        /// another name.
        /// </summary>
        private string? secretKey, deviceId;

        public static IAccountManager Create(IAccountManager? custom = null) => custom ?? new AccountManager();

        public string? GetSecretKey(string name)
        {
            Load(name);
            return secretKey;
        }

        public string? GetDeviceId(string name)
        {
            Load(name);
            return deviceId;
        }

        public void SetKeyPair(string name, string newSecretKey, string newDeviceId)
        {
            Hostprobe.App.SetAuthKeys(newSecretKey, newDeviceId, name);
            // Load does nothing while either field is set, so the old pair must go first. The
            // cache then holds what the key store gives back, not the arguments.
            Reset();
            Load(name);
        }

        /// <summary>
        /// The key store takes only whole pairs, so the present secret is read and written again; a
        /// missing one is written as an empty text.
        /// </summary>
        public void SetDeviceId(string name, string newDeviceId) => SetKeyPair(name, GetSecretKey(name) ?? "", newDeviceId);

        public void Remove(string name)
        {
            Hostprobe.App.DeleteAuthKeys(name);
            Reset();
        }

        public void Reset() => (secretKey, deviceId) = (null, null);

        private void Load(string name)
        {
            if (secretKey is null && deviceId is null) Hostprobe.App.GetAuthKeys(out secretKey, out deviceId, name);
        }
    }
}

namespace Vrn.App
{
    /// <summary>Keeps the identity with the game's hub: one, whatever the environment.</summary>
    public sealed class AccountManager : Device.IAccountManager
    {
        private string? secretKey, deviceId;

        public string? GetSecretKey(string name)
        {
            Load();
            return secretKey;
        }

        public string? GetDeviceId(string name)
        {
            Load();
            return deviceId;
        }

        public void SetKeyPair(string name, string newSecretKey, string newDeviceId)
        {
            // The hub takes the device id first, the reverse of this method's order. The cache is
            // set directly, without reading back.
            GameManager.Instance.SaveAuthWithKey(newDeviceId, newSecretKey);
            (secretKey, deviceId) = (newSecretKey, newDeviceId);
        }

        public void SetDeviceId(string name, string newDeviceId)
        {
            GameManager.Instance.SaveAuth(newDeviceId);
            deviceId = newDeviceId;
        }

        public void Remove(string name)
        {
            GameManager.Instance.ResetAuth();
            Reset();
        }

        public void Reset() => (secretKey, deviceId) = (null, null);

        private void Load()
        {
            // Before the SDK is initialized the getters give null and nothing is cached, so a
            // later call tries again.
            if (!SDK.Initialized || secretKey is not null || deviceId is not null) return;
            var hub = GameManager.Instance;
            hub.InitAuth();
            secretKey = hub.SecretKey;
            // An empty id becomes null, so callers see it as missing; the secret is passed on as
            // the hub has it.
            deviceId = string.IsNullOrEmpty(hub.DeviceId) ? null : hub.DeviceId;
        }
    }
}
