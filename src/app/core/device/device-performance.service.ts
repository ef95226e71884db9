/*
 * Rates a device's graphics by trying to get a WebGL context and, on Android, by the extensions it
 * offers. The device service supplies the system and the kind of device. An unknown level ends the
 * stream without a value, so subscribers must cope with completion alone.
 */
import { inject, Service } from '@angular/core';
import { defer, EMPTY, type Observable, of } from 'rxjs';
import { DeviceDiscoveryService } from './device-discovery.service';

/** How far a device can afford costly visual effects, such as blurred backdrops. */
export type PerformanceDegradation =
  'PERFORMANCE_DEGRADATION_NONE' | 'PERFORMANCE_DEGRADATION_NO_GPU';

@Service()
export class DevicePerformanceService {
  private readonly device = inject(DeviceDiscoveryService);

  /** Emits the level once, or nothing for a device whose abilities can't be told. */
  getDegredationLevel$(): Observable<PerformanceDegradation> {
    // Puts the check off until someone subscribes, and repeats it for each subscriber.
    return defer(() => {
      const level = this.level();
      return level ? of(level) : EMPTY;
    });
  }

  private level(): PerformanceDegradation | undefined {
    const context = document.createElement('canvas').getContext('webgl');
    if (!context) return 'PERFORMANCE_DEGRADATION_NO_GPU';
    const { os, platform } = this.device.agent;
    if (os.name === 'Android') {
      // A lost context gives null instead of a list, which then counts as having no robustness
      // extension.
      const extensions = context.getSupportedExtensions() ?? [];
      return extensions.includes('ARB_robustness') || extensions.includes('EXT_robustness')
        ? 'PERFORMANCE_DEGRADATION_NONE'
        : 'PERFORMANCE_DEGRADATION_NO_GPU';
    }
    const isAppleHandheld =
      os.name === 'iOS' || (os.name === 'macOS' && platform.type === 'mobile');
    const isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();
    // Handhelds that are neither Android nor Apple stay undecided.
    return isAppleHandheld || !isHandheld ? 'PERFORMANCE_DEGRADATION_NONE' : undefined;
  }
}
