/*
 * Tells the account service which device and machine it deals with. Initialize chooses between the
 * launcher's device and the ordinary one, and the static Device then forwards its properties to
 * that choice. The launcher's device must therefore be constructed before Initialize runs.
 * DeviceInfo supplies the machine's details, which SetAuthDeviceData copies into a request's
 * table.
 */
using System.Security.Cryptography;
using Engine;
using Vrn.Device;

namespace Vrn.Auth
{
    public interface IDevice
    {
        bool initialized { get; }
        bool hasError { get; }
        string Platform { get; }
    }

    /// <summary>The device as the account service knows it.</summary>
    public static class Device
    {
        /// <summary>
        /// Null until Initialize has run; until then both flags read false and Platform is empty.
        /// </summary>
        private static IDevice? device;

        public static bool initialized => device?.initialized == true;
        public static bool hasError => device?.hasError == true;
        public static string Platform => device?.Platform ?? "";

        /// <summary>Whoever a store's launcher names plays on that store's device.</summary>
        public static void Initialize() =>
            device = Orvauth.DMMGamesStore.Device.Instance is { hasError: false } launched ? launched : Orvauth.Orvauth.Device.Instance;

        /// <summary>
        /// Add throws on a key that is present already, so the table must not hold any of these
        /// four names.
        /// </summary>
        public static void SetAuthDeviceData(Dictionary<string, object?> table)
        {
            table.Add("operating_system", DeviceInfo.OperatingSystem);
            table.Add("processor_type", DeviceInfo.ProcessorType);
            table.Add("device_model", DeviceInfo.DeviceModel);
            table.Add("device_vendor", DeviceInfo.DeviceVendor);
        }
    }
}

namespace Vrn.Auth.Orvauth.Orvauth
{
    public sealed class Device : IDevice
    {
        public static readonly Device Instance = new();

        private Device() => (IDFA, ID) = (Hostprobe.App.GetIdfa(), Hostprobe.App.GetClientId());

        /// <summary>The advertising identifier.</summary>
        public string? IDFA { get; }

        public string? ID { get; }
        public string Platform => "googleplay";
        public bool initialized => true;
        public bool hasError => false;

        /// <summary>The name-based UUID of some bytes, in version 3.</summary>
        public static string NameUUIDFromBytes(byte[] bytes)
        {
            byte[] hash = MD5.HashData(bytes);
            // The upper half of byte 6 becomes the version and the top two bits of byte 8 the
            // variant: 0xAB turns into 0x3B, and 0xFF into 0xBF.
            hash[6] = (byte)(hash[6] & 0x0F | 0x30);
            hash[8] = (byte)(hash[8] & 0x3F | 0x80);
            // Big-endian order keeps the hash's bytes in the order in which they are printed. The
            // default would swap those of the first three groups.
            return new Guid(hash, bigEndian: true).ToString();
        }
    }
}

namespace Vrn.Device
{
    /// <summary>What machine this is.</summary>
    public static class DeviceInfo
    {
        public const string OSNAME = "android";

        static DeviceInfo()
        {
            string text = DeviceFacts.Model;
            // Splits at the last pair of parentheses: "Pad (10) (Acme)" gives the model "Pad (10)"
            // and the vendor "Acme". Without a pair, the whole text is the model and the vendor is
            // "<unknown>".
            int to = text.LastIndexOf(')'), from = to < 0 ? -1 : text.LastIndexOf('(', to);
            DeviceModel = from < 0 ? text : text[..from].Trim();
            DeviceVendor = from < 0 ? "<unknown>" : text[(from + 1)..to].Trim();
        }

        public static string DeviceModel { get; }
        public static string DeviceVendor { get; }
        public static string OperatingSystem => DeviceFacts.System;
        public static string ProcessorType => DeviceFacts.Processor;

        /// <summary>In kibibytes.</summary>
        public static int SystemMemorySize => DeviceFacts.MemoryMb * 1024;
    }
}
