import { inject, Service } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';

/** Spares devices that draw without a graphics card what they can't move smoothly. */
@Service()
export class GamificationPerformanceService {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();
  private readonly isWeak = this.isHandheld && this.device.deviceIsAndroid() && !hasGraphicsCard();

  /** What an animation may change: on weak devices, nothing grows, shrinks or turns. */
  filterProperties<T extends object>(properties: T): T {
    if (!this.isWeak) return properties;
    const HEAVY = ['scale', 'scaleX', 'scaleY', 'rotation'];
    return Object.fromEntries(
      Object.entries(properties).filter(([name]) => !HEAVY.includes(name)),
    ) as T;
  }
}

function hasGraphicsCard(): boolean {
  const extensions =
    document.createElement('canvas').getContext('webgl')?.getSupportedExtensions() ?? [];
  return extensions.some((name) => /^(ARB|EXT)_robustness$/.test(name));
}
